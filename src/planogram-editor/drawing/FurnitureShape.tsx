/*
 * Draws one gondola as an SVG group, shifted to its place in the row, and turns clicks and presses
 * on it into store actions and drags. A click dispatches `startEdit`, and the selection comes back
 * through the store. Only a selected gondola can be dragged, so a drag takes an earlier click.
 * Shelves receive the same flags and scroll driver, and draw themselves from their ids.
 */
import { memo } from 'react';
import { useDragged } from '../drag/DragKit';
import { DragItemType } from '../drag/dragItems';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { useElementDrag } from '../drag/useElementDrag';
import { appConfig } from '../launch/editorConfig';
import { toCssColor } from '../model/colours';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectFurnitureById } from '../store/elementSelectors';
import { boxOf, drawnRect, grownRect, movedRight } from './drawnRect';
import { DRAWING_FONT } from './fitText';
import { SelectionFrame } from './SelectionFrame';
import { ShelfShape } from './ShelfShape';

/**
 * Space between the gondola's outline and its selection frame, in units of the drawing.
 */
const FRAME_DISTANCE = 20;

interface FurnitureShapeProps {
  id: string;
  label: string;
  /**
   * Without it the gondola never counts as selected, and so cannot be dragged either, even if
   * `editable`.
   */
  interactive?: boolean;
  ratioMMtoPixel?: number;
  editable?: boolean;
  /** True for the gondola being created, which has not joined the row yet. */
  isCreate?: boolean;
  scrollDriver?: ScrollDriver;
}

/** A gondola with its shelves. It is dragged by its base, or by the band with its number. */
export const FurnitureShape = memo(function FurnitureShape({
  id,
  label,
  interactive = false,
  ratioMMtoPixel,
  editable = false,
  isCreate = false,
  scrollDriver,
}: FurnitureShapeProps) {
  const dispatch = useBriselDispatch();
  const startDrag = useElementDrag(scrollDriver);
  const furniture = useBriselSelector(selectFurnitureById(id));
  const isSelected = useBriselSelector(({ editor }) => interactive && editor.selectedFurnitureId === id);
  // Yields a boolean, so pointer moves and drags of other gondolas do not render this one again.
  const isDragged = useDragged((dragged) => dragged?.type === DragItemType.FURNITURE && dragged.item.uid === id);
  if (!furniture) return null;

  const { labelHeight, labelFontSize } = appConfig.furniture;
  const { baseHeight, borderColor, baseColor, shelfIds } = furniture;
  const outline = boxOf(furniture);
  // Also the basis of the drag handle, which adds the band with the number: with a `labelHeight`
  // of 100 and a `baseHeight` of 150, that starts at -100 and is 250 high.
  const base = { ...outline, height: baseHeight };
  // The non-scaling stroke keeps lines equally thick at every zoom.
  const line = { stroke: toCssColor(borderColor), vectorEffect: 'non-scaling-stroke' } as const;
  const canDrag = editable && isSelected;

  // SVG paints in this order. The handle follows the base and shelves so that it receives the
  // presses; its fill is transparent rather than absent, since an unfilled area would not catch
  // them. The outline comes last, to stay visible over the fills, and lets the pointer through to
  // what it covers.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: gondolas are selected and dragged by finger and mouse alone
    <g
      // Without id in the minimap, which renders the same gondola a second time.
      id={interactive || isCreate ? `furniture-${id}` : undefined}
      transform={movedRight(furniture.xAbs)}
      opacity={isDragged ? 0.5 : undefined}
      onClick={
        editable
          ? (event) => {
              // Keeps the click from also reaching handlers on the elements around the gondola.
              event.stopPropagation();
              console.info(`select ${id}`);
              dispatch(briselActions.startEdit(id));
            }
          : undefined
      }
    >
      <rect {...drawnRect(base)} fill={toCssColor(baseColor)} {...line} />
      {shelfIds.map((shelfId) => (
        <ShelfShape
          key={shelfId}
          id={shelfId}
          interactive={interactive}
          ratioMMtoPixel={ratioMMtoPixel}
          editable={editable}
          scrollDriver={scrollDriver}
        />
      ))}
      <g
        cursor={canDrag ? 'move' : undefined}
        onPointerDown={
          canDrag ? (event) => startDrag(event, { type: DragItemType.FURNITURE, item: { uid: id } }) : undefined
        }
      >
        <rect {...drawnRect({ ...base, y: -labelHeight, height: baseHeight + labelHeight })} fill="transparent" />
        <text
          x={outline.width / 2}
          y={labelHeight / 2}
          fontFamily={DRAWING_FONT}
          fontSize={labelFontSize}
          fill="black"
          textAnchor="middle"
          dominantBaseline="central"
        >
          {label}
        </text>
      </g>
      {(isSelected || isCreate) && <SelectionFrame rect={grownRect(outline, FRAME_DISTANCE)} />}
      <rect {...drawnRect(outline)} fill="transparent" pointerEvents="none" {...line} />
    </g>
  );
});

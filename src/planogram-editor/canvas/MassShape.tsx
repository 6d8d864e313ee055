import { memo } from 'react';
import { DragItemType } from '../drag/dragItems';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { useElementDrag } from '../drag/useElementDrag';
import { appConfig } from '../launch/editorConfig';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import type { ModelRect } from '../store/drawingSelectors';
import { selectMassById, selectMassInvalid } from '../store/elementSelectors';
import { selectDraggingMassId } from '../store/selectors';
import { drawnRect } from './drawnRect';
import { MassLabel } from './MassLabel';
import { massStrip } from './massStrip';

function InvalidCross({ rect }: { rect: ModelRect }) {
  const { x, y, width, height } = drawnRect(rect);
  const share = appConfig.mass.invalidCrossMarginPct / 100;
  const [left, right] = [x + width * share, x + width * (1 - share)];
  const [top, bottom] = [y + height * share, y + height * (1 - share)];
  return (
    <path
      d={`M${left} ${top}L${right} ${bottom}M${right} ${top}L${left} ${bottom}`}
      stroke="red"
      strokeWidth={4}
      vectorEffect="non-scaling-stroke"
      pointerEvents="none"
    />
  );
}

interface MassShapeProps {
  id: string;
  interactive?: boolean;
  editable?: boolean;
  scrollDriver?: ScrollDriver;
  /** Millimetres by which it makes room for what is dragged. */
  offsetX?: number;
  /** Millimetres below which it is drawn wider than it is. */
  narrowest?: number;
}

export const MassShape = memo(function MassShape({
  id,
  interactive = false,
  editable = false,
  scrollDriver,
  offsetX = 0,
  narrowest = 0,
}: MassShapeProps) {
  const dispatch = useBriselDispatch();
  const startDrag = useElementDrag(scrollDriver);
  const mass = useBriselSelector((state) => selectMassById(state, id));
  const isInvalid = useBriselSelector((state) => selectMassInvalid(state, id));
  const isDragged = useBriselSelector((state) => selectDraggingMassId(state) === id);
  const canDrag = useBriselSelector(({ editor }) => editable && editor.selectedMassId === id);
  if (!mass) return null;

  const { familyCode, familyTypeId } = mass;
  const rect = massStrip(mass, narrowest);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a drawing for finger and mouse, hidden from screen readers
    <g
      display={isDragged ? 'none' : undefined}
      transform={offsetX ? `translate(${offsetX})` : undefined}
      onPointerDown={
        canDrag
          ? (event) =>
              startDrag(event, { type: DragItemType.MASS, item: { uid: id, familyId: familyCode, familyTypeId } })
          : undefined
      }
      onClick={
        interactive
          ? (event) => {
              event.stopPropagation();
              console.info(`select mass ${id}`);
              dispatch(briselActions.selectMass(id));
            }
          : undefined
      }
    >
      <MassLabel
        {...drawnRect(rect)}
        fontSize={appConfig.mass.labelHeight}
        color={mass.color}
        text={mass.name}
        cursor={canDrag ? 'move' : undefined}
      />
      {isInvalid && <InvalidCross rect={rect} />}
    </g>
  );
});

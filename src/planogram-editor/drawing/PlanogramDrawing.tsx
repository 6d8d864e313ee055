import { memo } from 'react';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { appConfig } from '../launch/editorConfig';
import { useBriselSelector } from '../store/briselStore';
import { selectFurnitureRightEdges, selectMaxFurnitureHeight } from '../store/drawingSelectors';
import { selectFurnitureIds, selectSelectedMass, selectShelfById } from '../store/elementSelectors';
import { FurnitureDropDivider } from './FurnitureDropDivider';
import { FurnitureShape } from './FurnitureShape';

interface PlanogramDrawingProps {
  interactive?: boolean;
  /** Pixels per millimetre; absent where shelves take no drops. */
  ratioMMtoPixel?: number;
  editable?: boolean;
  scrollDriver?: ScrollDriver;
  /** Gondolas entirely outside these two positions, in millimetres, are not painted. */
  visibleFrom?: number;
  visibleTo?: number;
}

/** Every gondola of the row, numbered, with the gaps around them. */
export const PlanogramDrawing = memo(function PlanogramDrawing({
  interactive = false,
  ratioMMtoPixel,
  editable = false,
  scrollDriver,
  visibleFrom = Number.NEGATIVE_INFINITY,
  visibleTo = Number.POSITIVE_INFINITY,
}: PlanogramDrawingProps) {
  const furnitureIds = useBriselSelector(selectFurnitureIds);
  const rightEdges = useBriselSelector(selectFurnitureRightEdges);
  const top = -useBriselSelector(selectMaxFurnitureHeight);
  // The selected mass's gondola is painted even when scrolled away: the mass's details are anchored to it.
  const anchorId = useBriselSelector(
    (state) => selectShelfById(selectSelectedMass(state)[1]?.shelfId)(state)?.furnitureId,
  );
  const { furnituresSpacing } = appConfig.planogram;
  const gapStarts = [-furnituresSpacing, ...rightEdges];

  return (
    <>
      {gapStarts.map((left, position) => (
        <FurnitureDropDivider
          // biome-ignore lint/suspicious/noArrayIndexKey: a gap is known by its place alone
          key={position}
          top={top}
          bottom={appConfig.furniture.labelHeight}
          left={left}
          right={left + furnituresSpacing}
          show={editable}
          position={position}
        />
      ))}
      {furnitureIds.map((id, index) => {
        const isVisible = (gapStarts[index + 1] ?? 0) >= visibleFrom && (gapStarts[index] ?? 0) <= visibleTo;
        return (
          <g key={id} display={isVisible || id === anchorId ? undefined : 'none'}>
            <FurnitureShape
              id={id}
              label={String(index + 1)}
              interactive={interactive}
              ratioMMtoPixel={ratioMMtoPixel}
              editable={editable}
              scrollDriver={scrollDriver}
            />
          </g>
        );
      })}
    </>
  );
});

import { memo } from 'react';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { appConfig } from '../launch/editorConfig';
import { toCssColor } from '../model/colours';
import { useBriselSelector } from '../store/briselStore';
import { selectShelfById } from '../store/elementSelectors';
import { boxOf, drawnRect, movedRight } from './drawnRect';
import { ShelfMasses } from './ShelfMasses';
import { useShelfDrop } from './useShelfDrop';

interface ShelfShapeProps {
  id: string;
  interactive?: boolean;
  ratioMMtoPixel?: number;
  editable?: boolean;
  scrollDriver?: ScrollDriver;
}

/** A shelf: its board, the zone above it that takes drops, and its masses. */
export const ShelfShape = memo(function ShelfShape({
  id,
  interactive = false,
  ratioMMtoPixel,
  editable = false,
  scrollDriver,
}: ShelfShapeProps) {
  const shelf = useBriselSelector(selectShelfById(id));
  const { masses, arrangement, zoneRef } = useShelfDrop(id, ratioMMtoPixel);
  if (!shelf) return null;

  const board = boxOf(shelf);
  const zone = { ...board, y: board.y + board.height, height: shelf.merchandisingHeight };
  const { gap, offsets } = arrangement;

  return (
    <g transform={movedRight(shelf.x)}>
      <rect
        {...drawnRect(board)}
        fill={toCssColor(shelf.backgroundColor)}
        stroke={toCssColor(shelf.borderColor)}
        vectorEffect="non-scaling-stroke"
      />
      <rect {...drawnRect(zone)} fill={toCssColor(appConfig.planogram.merchZoneColor)} />
      {gap && (
        <rect
          {...drawnRect({ ...zone, x: gap.x, width: gap.width })}
          fill="#deffff"
          stroke="black"
          strokeWidth={2}
          strokeDasharray="5,5"
          vectorEffect="non-scaling-stroke"
        />
      )}
      {ratioMMtoPixel !== undefined && (
        <rect id={`merch-zone-${id}`} ref={zoneRef} {...drawnRect(zone)} fill="transparent" />
      )}
      <ShelfMasses
        masses={masses}
        offsets={offsets}
        interactive={interactive}
        ratioMMtoPixel={ratioMMtoPixel}
        editable={editable}
        scrollDriver={scrollDriver}
      />
    </g>
  );
});

/** Where a mass stands on its shelf, in millimetres from the shelf's left end. */
interface PlacedMass {
  uid: string;
  x: number;
  width: number;
}

const centre = ({ x, width }: PlacedMass) => x + width / 2;

/**
 * Index at which a drop joins the shelf's masses, the dragged one not counted.
 * @param pointerX millimetres from the shelf's left end
 */
export function positionOnShelf(masses: PlacedMass[], pointerX: number, draggedUid?: string): number {
  const others = masses.filter(({ uid }) => uid !== draggedUid);
  const next = others.findIndex((mass) => centre(mass) > pointerX);
  return next < 0 ? others.length : next;
}

interface ShelfArrangement {
  /** How far each mass is drawn from its place, in millimetres. */
  offsets: number[];
  /** The place that the dropped mass will take, from the shelf's left end. */
  gap?: { x: number; width: number };
}

interface ShelfHover {
  masses: PlacedMass[];
  /** The free width in millimetres; negative on an overfull shelf. */
  freeWidth: number;
  /** The dragged mass, if it stands on this shelf. */
  draggedUid?: string;
  /** Millimetres from the shelf's left end; absent while the pointer is elsewhere. */
  pointerX?: number;
}

/** Makes room for the dragged mass where it would land, and closes the gap that it left. */
export function arrangeShelf({ masses, freeWidth, draggedUid, pointerX }: ShelfHover): ShelfArrangement {
  const dragged = masses.find(({ uid }) => uid === draggedUid);
  const width = Math.max(0, freeWidth + (dragged?.width ?? 0));
  const insertBefore = pointerX === undefined ? undefined : masses.find((mass) => centre(mass) > pointerX);

  let shift = 0;
  let gapX: number | undefined;
  const offsets = masses.map((mass) => {
    if (mass === insertBefore) {
      gapX = mass.x + shift;
      shift += width;
    }
    const offset = shift;
    if (mass === dragged) shift -= mass.width;
    return offset;
  });
  if (pointerX === undefined) return { offsets };

  const last = masses.at(-1);
  const x = gapX ?? (last ? last.x + last.width + shift : 0);
  const isOverGap = !last || (x < pointerX && pointerX < x + width);
  return isOverGap ? { offsets, gap: { x, width } } : { offsets };
}

export const isSameArrangement = (a: ShelfArrangement, b: ShelfArrangement) =>
  a.gap?.x === b.gap?.x &&
  a.gap?.width === b.gap?.width &&
  a.offsets.length === b.offsets.length &&
  a.offsets.every((offset, index) => offset === b.offsets[index]);

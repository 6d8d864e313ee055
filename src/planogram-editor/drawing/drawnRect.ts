import type { ModelRect } from '../store/drawingSelectors';

/** Converts a rectangle of the model, whose y grows upwards, for the drawing, whose y grows downwards. */
export const drawnRect = ({ x, y, width, height }: ModelRect) => ({ x, y: -(y + height), width, height });

type PlacedBox = { yAbs: number; width: number; height: number };

/**
 * The rectangle of an element within its SVG group. Gondolas and shelves have groups of their own, which are moved as a
 * whole: nothing in a gondola is rendered again when others push it aside.
 */
export const boxOf = ({ yAbs, width, height }: PlacedBox, x = 0): ModelRect => ({ x, y: yAbs, width, height });

export const movedRight = (x: number) => (x === 0 ? undefined : `translate(${x})`);

/** The same rectangle, larger by this many millimetres on every side. */
export const grownRect = ({ x, y, width, height }: ModelRect, by: number): ModelRect => ({
  x: x - by,
  y: y - by,
  width: width + 2 * by,
  height: height + 2 * by,
});

import type { ModelRect } from '../store/drawingSelectors';

/** The model's y grows upwards, the drawing's downwards. */
export const drawnRect = ({ x, y, width, height }: ModelRect) => ({ x, y: -(y + height), width, height });

type PlacedBox = { yAbs: number; width: number; height: number };

/**
 * A gondola and a shelf are drawn in groups of their own, which stand where they stand: so a gondola that others push
 * aside moves as a whole, and nothing in it is drawn again.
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

import type { ModelRect } from '../store/drawingSelectors';

/** The model's y grows upwards, the drawing's downwards. */
export const drawnRect = ({ x, y, width, height }: ModelRect) => ({ x, y: -(y + height), width, height });

type PlacedBox = { xAbs: number; yAbs: number; width: number; height: number };

export const boxOf = ({ xAbs, yAbs, width, height }: PlacedBox): ModelRect => ({ x: xAbs, y: yAbs, width, height });

/** The same rectangle, larger by this many millimetres on every side. */
export const grownRect = ({ x, y, width, height }: ModelRect, by: number): ModelRect => ({
  x: x - by,
  y: y - by,
  width: width + 2 * by,
  height: height + 2 * by,
});

/*
 * Measures what the canvas has to show: the right edges of the gondolas, the greatest height, and
 * the rectangle around everything. The gondola being created counts for the height and the
 * rectangle but not for the right edges. The rectangle is built from the other measures and then
 * widened by a margin.
 */
import { appConfig } from '../launch/editorConfig';
import type { PlanogramFurniture } from '../model/planogram';
import type { BriselState } from './editorState';
import { selectFurnitureById, selectFurnitureIds } from './elementSelectors';
import { createBriselSelector, perArgument, sameEntries } from './memoizedSelectors';
import { selectCreateMode, selectPlanogram } from './selectors';

/** A rectangle of the planogram, in millimetres; `y` is its bottom edge. */
export interface ModelRect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * One shared object, because a new one at each call would look like a change to the memoized
 * selectors.
 */
const noFurnitures: Record<string, PlanogramFurniture> = {};

/** The gondolas in the row, followed by the one being created. */
const selectDrawnFurnitures = createBriselSelector(
  [
    selectFurnitureIds,
    (state) => selectPlanogram(state)?.furnitures ?? noFurnitures,
    (state) => (selectCreateMode(state) ? selectFurnitureById(state.editor.selectedFurnitureId)(state) : undefined),
  ],
  (uids, furnitures, created) => [...uids.flatMap((uid) => furnitures[uid] ?? []), ...(created ? [created] : [])],
  sameEntries,
);

/** Right edge of each gondola in the row. */
export const selectFurnitureRightEdges = createBriselSelector(
  [selectFurnitureIds, (state) => selectPlanogram(state)?.furnitures ?? noFurnitures],
  (uids, furnitures) => uids.flatMap((uid) => furnitures[uid] ?? []).map(({ x, width }) => x + width),
  sameEntries,
);

/**
 * The leading 0 is the answer for an empty list, where Math.max alone would give -Infinity.
 */
export const selectMaxFurnitureHeight = (state: BriselState) =>
  Math.max(0, ...selectDrawnFurnitures(state).map(({ height }) => height));

/**
 * Relies on the list running from left to right: a last gondola at 1000 with width 800 gives 1800.
 */
const selectPlanogramRightEdge = (state: BriselState) => {
  const last = selectDrawnFurnitures(state).at(-1);
  return last ? last.xAbs + last.width : 0;
};

/**
 * The labels lie below the zero line: with a label height of 100 and gondolas up to 2000, y is
 * -100 and the height 2100.
 */
const selectContentRect = createBriselSelector(
  [selectPlanogramRightEdge, selectMaxFurnitureHeight, () => appConfig.furniture.labelHeight],
  (width, height, labelHeight): ModelRect => ({ x: 0, y: -labelHeight, width, height: height + labelHeight }),
);

/**
 * A margin of 50 moves x and y by -50 and adds 100 to both sizes.
 */
const rectWithMargin = perArgument((margin: number) =>
  createBriselSelector(
    [selectContentRect],
    ({ x, y, width, height }): ModelRect => ({
      x: x - margin,
      y: y - margin,
      width: width + 2 * margin,
      height: height + 2 * margin,
    }),
  ),
);
export const selectContentRectWithMargin = (margin = 0) => rectWithMargin(margin);

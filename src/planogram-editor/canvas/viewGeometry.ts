import type { ElementSize } from '../../core/page/useElementSize';
import type { ModelRect } from '../store/drawingSelectors';

/** The measures from which the view is computed, in millimetres unless said otherwise. */
export interface ViewInput {
  /** The planogram's rectangle with its margin. */
  padded: ModelRect;
  minimapMargin: number;
  /** The size of the canvas in pixels. */
  box: ElementSize;
  /** The width in pixels that the side box covers on the left. */
  coveredWidth: number;
  /** Where the user wants the view to begin, counted from the padded planogram's left edge; may lie out of bounds. */
  requestedOffset: number;
}

export interface ViewGeometry {
  /** Pixels per millimetre. */
  ratioMMtoPixel: number;
  /** The width in millimetres that the side box covers on the left. */
  covered: number;
  shownOffset: number;
  viewRect: ModelRect;
  minimapRect: ModelRect;
}

const noRect: ModelRect = { x: 0, y: 0, width: 0, height: 0 };
export const noView: ViewGeometry = {
  ratioMMtoPixel: 0,
  covered: 0,
  shownOffset: 0,
  viewRect: noRect,
  minimapRect: noRect,
};

/** Fits the planogram's whole height into the view. Both ends can be moved out from under the side box. */
export function viewGeometry({ padded, minimapMargin, box, coveredWidth, requestedOffset }: ViewInput): ViewGeometry {
  const ratioMMtoPixel = padded.height === 0 ? 0 : box.height / padded.height;
  const covered = ratioMMtoPixel === 0 ? 0 : coveredWidth / ratioMMtoPixel;
  const width = box.height === 0 ? 0 : (padded.height * box.width) / box.height;

  const surplus = padded.width - width;
  // A planogram narrower than the view stands in its middle.
  const centred = surplus < 0 ? surplus / 2 : 0;
  const lower = Math.min(-covered, centred);
  const upper = Math.max(surplus + covered, centred);
  const shownOffset = Math.min(Math.max(requestedOffset, lower), upper);

  return {
    ratioMMtoPixel,
    covered,
    shownOffset,
    viewRect: { x: padded.x + shownOffset, y: padded.y, width, height: padded.height },
    minimapRect: {
      x: padded.x - minimapMargin + lower,
      y: padded.y - minimapMargin,
      width: Math.max(padded.width, width) + 2 * minimapMargin + 2 * covered,
      height: padded.height + 2 * minimapMargin,
    },
  };
}

const VISIBLE_STEP = 1000;

/** The left and right end of what must be rendered, in large steps: many moves of the view change neither. */
export const visiblePart = ({ viewRect: { x, width } }: ViewGeometry) => ({
  visibleFrom: Math.floor(x / VISIBLE_STEP) * VISIBLE_STEP,
  visibleTo: Math.ceil((x + width) / VISIBLE_STEP) * VISIBLE_STEP,
});

/** The offset that centres the view on a point of the minimap; `part` is its place in the width, from 0 to 1. */
export const offsetCentredOn = (part: number, { minimapRect, viewRect, shownOffset }: ViewGeometry) =>
  minimapRect.x + minimapRect.width * part - (viewRect.x - shownOffset) - viewRect.width / 2;

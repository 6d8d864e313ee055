import type { ElementSize } from '../../core/page/useElementSize';
import type { ModelRect } from '../store/drawingSelectors';

/** Millimetres unless said otherwise. */
export interface ViewInput {
  /** The planogram with its margin. */
  padded: ModelRect;
  minimapMargin: number;
  /** Pixels of the view box. */
  box: ElementSize;
  /** Pixels that the side box covers on the left. */
  coveredWidth: number;
  /** Where the user wants the view to begin, counted from the padded planogram's left edge; may lie out of bounds. */
  requestedOffset: number;
}

export interface ViewGeometry {
  /** Pixels per millimetre. */
  ratioMMtoPixel: number;
  /** What the side box covers on the left. */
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

/** The planogram's whole height fills the view; both its ends can be moved out from under the side box. */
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

/** Ends of what must be drawn, in steps: they stay the same over many moves of the view. */
export const visiblePart = ({ viewRect: { x, width } }: ViewGeometry) => ({
  visibleFrom: Math.floor(x / VISIBLE_STEP) * VISIBLE_STEP,
  visibleTo: Math.ceil((x + width) / VISIBLE_STEP) * VISIBLE_STEP,
});

/** The offset that puts the middle of the view on the point of the minimap at this part of its width, from 0 to 1. */
export const offsetCentredOn = (part: number, { minimapRect, viewRect, shownOffset }: ViewGeometry) =>
  minimapRect.x + minimapRect.width * part - (viewRect.x - shownOffset) - viewRect.width / 2;

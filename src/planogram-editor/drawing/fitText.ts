/** Part of every system, so that the written-out picture shows the same letters. */
export const DRAWING_FONT = 'sans-serif';

const MEASURED_SIZE = 100;
const ELLIPSIS = '…';

let context: CanvasRenderingContext2D | null | undefined;
const knownWidths = new Map<string, number[]>();

function textWidth(text: string) {
  context ??= document.createElement('canvas').getContext('2d');
  // Without drawing context no letters are drawn either.
  if (!context) return text.length * 0.6;
  context.font = `${MEASURED_SIZE}px ${DRAWING_FONT}`;
  return context.measureText(text).width / MEASURED_SIZE;
}

/** Width of every beginning of the text, from none of it to all, in type sizes. */
function widthsOf(text: string) {
  let widths = knownWidths.get(text);
  if (!widths) {
    widths = Array.from({ length: text.length + 1 }, (_, length) => textWidth(text.slice(0, length)));
    knownWidths.set(text, widths);
  }
  return widths;
}

/** The text, cut with an ellipsis where it is wider than this many type sizes; nothing where no letter fits. */
export function fitText(text: string, width: number): string {
  const widths = widthsOf(text);
  if ((widths.at(-1) ?? 0) <= width) return text;
  const room = width - (widthsOf(ELLIPSIS).at(-1) ?? 0);
  const length = widths.findLastIndex((used) => used <= room);
  return length > 0 ? text.slice(0, length).trimEnd() + ELLIPSIS : '';
}

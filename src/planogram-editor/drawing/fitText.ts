/** A font that every system has, so that the exported picture shows the same letters. */
export const DRAWING_FONT = 'sans-serif';

const MEASURED_SIZE = 100;
const ELLIPSIS = '…';

let context: CanvasRenderingContext2D | null | undefined;
const knownWidths = new Map<string, number[]>();

function textWidth(text: string) {
  context ??= document.createElement('canvas').getContext('2d');
  // A rough width will do: where there is no drawing context, no letters are drawn either.
  if (!context) return text.length * 0.6;
  context.font = `${MEASURED_SIZE}px ${DRAWING_FONT}`;
  return context.measureText(text).width / MEASURED_SIZE;
}

/** The widths of the text's first 0, 1, 2 … letters, in multiples of the type size. */
function widthsOf(text: string) {
  let widths = knownWidths.get(text);
  if (!widths) {
    widths = Array.from({ length: text.length + 1 }, (_, length) => textWidth(text.slice(0, length)));
    knownWidths.set(text, widths);
  }
  return widths;
}

/** Cuts a text with an ellipsis to this width, a multiple of the type size. Empty when no letter fits. */
export function fitText(text: string, width: number): string {
  const widths = widthsOf(text);
  if ((widths.at(-1) ?? 0) <= width) return text;
  const room = width - (widthsOf(ELLIPSIS).at(-1) ?? 0);
  const length = widths.findLastIndex((used) => used <= room);
  return length > 0 ? text.slice(0, length).trimEnd() + ELLIPSIS : '';
}

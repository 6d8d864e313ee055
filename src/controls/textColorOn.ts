/** The luminance from which white text has a contrast below 3, too little for a shop's light. */
const PALE = 0.3;

const tokenValue = (_token: string, name: string) => getComputedStyle(document.documentElement).getPropertyValue(name);

/** Red, green and blue of "#fb0", "#ffb00b" or "rgb(255, 176, 11)". */
function channelsOf(color: string): number[] {
  if (!color.startsWith('#')) return color.match(/[\d.]+/g)?.map(Number) ?? [];
  const digits = color.length < 7 ? color.replace(/\w/g, '$&$&') : color;
  return digits.match(/\w\w/g)?.map((pair) => Number.parseInt(pair, 16)) ?? [];
}

function luminanceOf(fill: string): number {
  const channels = channelsOf(fill.replace(/var\((--[\w-]+)\)/, tokenValue).trim());
  const [red = 0, green = 0, blue = 0] = channels.map((channel) => (channel / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Cached, because long lists ask for the same few fills, and reading a token makes the browser update its styles. */
const known = new Map<string, string>();

/** White, or the dark text colour on a pale fill. The configuration sets status colours, so any may be pale. */
export function textColorOn(fill: string): string {
  const color = known.get(fill) ?? (luminanceOf(fill) > PALE ? 'var(--text-primary)' : 'var(--text-light)');
  known.set(fill, color);
  return color;
}

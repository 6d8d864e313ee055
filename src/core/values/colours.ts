/** The server's colours are integers with red in the lowest byte. */
export const colorIntToRgb = (color: number) => ({
  r: color & 0xff,
  g: (color >> 8) & 0xff,
  b: (color >> 16) & 0xff,
});

/** 255 is "#ff0000". */
export const colorToHex = (color: number) =>
  `#${Object.values(colorIntToRgb(color))
    .map((part) => part.toString(16).padStart(2, '0'))
    .join('')}`;

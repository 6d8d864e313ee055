/** A colour with components from 0 to 255. */
export interface RgbColor {
  red: number;
  green: number;
  blue: number;
}

const black: RgbColor = { red: 0, green: 0, blue: 0 };
const white: RgbColor = { red: 255, green: 255, blue: 255 };

export const toCssColor = ({ red, green, blue }: RgbColor) => `rgb(${red},${green},${blue})`;

const colorLuminance = ({ red, green, blue }: RgbColor) => 0.2126 * red + 0.7152 * green + 0.0722 * blue;

/** The colour in which a text can be read on this fill. */
export const contrastTextColor = (fill: RgbColor, threshold = 175) =>
  colorLuminance(fill) >= threshold ? black : white;

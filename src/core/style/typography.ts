import { typeStyle } from './typeSizes';

const color = 'var(--text-primary)';

/** Fonts and text variants for the themes of both pages. */
export const typography = {
  fontFamily: '"Montserrat Variable", Montserrat, sans-serif',
  fontSize: 16,
  htmlFontSize: 16,
  h1: { ...typeStyle('h1'), fontWeight: 700, color },
  h2: { ...typeStyle('h2'), fontWeight: 500, color },
  h3: { ...typeStyle('h3'), color },
  subtitle1: { ...typeStyle('subtitle1'), color },
  button: { ...typeStyle('button'), textTransform: 'none' },
  buttonMenu: { ...typeStyle('buttonMenu'), color, textTransform: 'none' },
  body1: { ...typeStyle('body1'), color },
  body2: { ...typeStyle('body2'), color },
} as const;

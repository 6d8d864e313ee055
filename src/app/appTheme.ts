import { createTheme, type TypographyVariantsOptions } from '@mui/material/styles';
import { typeStyle } from '../core/page/typeSizes';

declare module '@mui/material/styles' {
  interface TypographyVariants {
    buttonMenu: React.CSSProperties;
  }
  interface TypographyVariantsOptions {
    buttonMenu?: React.CSSProperties;
  }
}

declare module '@mui/material/Typography' {
  interface TypographyPropsVariantOverrides {
    buttonMenu: true;
  }
}

const color = 'var(--text-primary)';

const typography: TypographyVariantsOptions = {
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
};

/** The theme that every control of the app reads. */
export const appTheme = createTheme({
  palette: { primary: { main: '#052654' }, success: { main: '#008473' }, error: { main: '#e21433' } },
  typography,
});

import { createTheme } from '@mui/material/styles';
import { closingModals } from '../core/style/closingModals';
import { privateFields } from '../core/style/privateFields';
import { typography } from '../core/style/typography';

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

/** The theme that every control of the app reads. */
export const appTheme = createTheme({
  palette: { primary: { main: '#052654' }, success: { main: '#008473' }, error: { main: '#e21433' } },
  typography,
  components: { ...closingModals, ...privateFields },
});

import { createTheme } from '@mui/material/styles';
import { closingModals } from '../core/style/closingModals';
import { privateFields } from '../core/style/privateFields';
import { typography } from '../core/style/typography';

/** The theme that every control of the editor reads. */
export const briselTheme = createTheme({
  palette: { primary: { main: '#052654' } },
  typography: { ...typography, subtitle1: { ...typography.subtitle1, overflow: 'visible' } },
  components: { ...closingModals, ...privateFields },
});

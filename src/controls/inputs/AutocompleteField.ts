import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { fieldLook } from './AppTextField';

/** The underlined field of the kit's autocomplete. */
export const AutocompleteField = styled(TextField)(fieldLook({}), {
  // Every underlined field has room for a finger. The kit's autocomplete removes it, and the field would collapse.
  '&&& .MuiInput-root .MuiInput-input': { paddingTop: 14, paddingBottom: 10 },
});

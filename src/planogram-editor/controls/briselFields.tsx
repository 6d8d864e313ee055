import ErrorRounded from '@mui/icons-material/ErrorRounded';
import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import TextField, { type TextFieldProps } from '@mui/material/TextField';
import { ownProps } from '../../core/style/ownProps';

const ERROR_RED = '#ee0000';
const DISABLED = 'rgb(0 0 0 / 26%)';

export interface FieldLook {
  /** The colour of label and frame while the field has the focus. */
  $activeColor?: string;
  $error?: boolean;
}

/** The look that text, password, select and date fields share. */
export const fieldLook = ({ $activeColor, $error }: FieldLook) => {
  const active = $activeColor ?? 'var(--primary)';
  return {
    width: '100%',
    '& .MuiInputBase-input, & .MuiPickersSectionList-root': {
      textAlign: 'left',
      fontSize: '0.875rem',
      fontWeight: 400,
      lineHeight: '1.25rem',
      color: 'var(--text-color)',
    },
    '& .MuiInputLabel-root': { top: -4, '@media (min-width:600px)': { top: -6 } },
    '& .MuiInputLabel-root.MuiInputLabel-shrink': { top: 0, transformOrigin: 'top left' },
    '& .MuiInputLabel-root.Mui-focused': { color: active },
    '& .MuiInput-root::after, & .MuiPickersInput-root::after': { borderBottomColor: active },
    ...($activeColor && { '& .MuiInput-root::before': { borderBottomColor: $activeColor } }),
    ...($error && { '& .MuiInput-root::before, & .MuiInput-root::after': { borderBottomColor: ERROR_RED } }),
    '& .MuiFormHelperText-root': { color: ERROR_RED, marginLeft: 0, fontSize: '0.7rem' },
    '& .MuiOutlinedInput-root, & .MuiPickersOutlinedInput-root': {
      backgroundColor: 'white',
      borderRadius: 8,
      '&:hover, &.Mui-focused': { boxShadow: '0 1px 4px rgb(0 0 0 / 15%)' },
      '&:hover fieldset': { borderColor: 'var(--border-input-outlined-hover)' },
      '&.Mui-focused fieldset': { borderColor: active },
      '&.Mui-disabled': { backgroundColor: 'rgb(0 0 0 / 4%)' },
      '&.Mui-disabled fieldset': { borderColor: DISABLED },
    },
    '& .Mui-disabled': { cursor: 'not-allowed', color: DISABLED, WebkitTextFillColor: DISABLED },
  } as const;
};

interface TextFieldLook extends FieldLook {
  $bgcolor?: string;
  /** Inner spacing of the filled select. */
  $paddingSelect?: string;
}

export const BriselTextField = styled(
  TextField,
  ownProps,
)<TextFieldLook>((look) => ({
  ...fieldLook(look),
  backgroundColor: look.$bgcolor ?? 'transparent',
  '& .MuiFilledInput-root::before, & .MuiFilledInput-root::after': { display: 'none' },
  '& .MuiFilledInput-root .MuiSelect-select': { padding: look.$paddingSelect ?? '10px 0px 10px' },
  '& .MuiInputLabel-filled': { color: 'white', fontWeight: 'bold' },
}));

/** A select field; `menuClassName` is set on the menu with its choices. */
export function BriselSelectField({
  menuClassName,
  ...props
}: TextFieldProps & TextFieldLook & { menuClassName?: string }) {
  const paper = { className: menuClassName, style: { backgroundColor: 'white' } };
  return <BriselTextField {...props} select slotProps={{ select: { MenuProps: { slotProps: { paper } } } }} />;
}

export const BriselFormInputBox = styled(
  'div',
  ownProps,
)<{ $inline?: boolean; $customMargin?: string }>(({ $inline, $customMargin }) => ({
  display: $inline ? 'inline-block' : 'block',
  width: $inline ? '50%' : '100%',
  margin: $customMargin ?? '1rem 0',
  '& .MuiFormHelperText-root': { fontSize: '0.7rem' },
}));

export const errorHelperText = (text?: string) =>
  text && (
    <Box component="span" sx={{ display: 'flex', alignItems: 'center', gap: '0.2rem' }}>
      <ErrorRounded sx={{ fontSize: '0.8rem' }} />
      {text}
    </Box>
  );

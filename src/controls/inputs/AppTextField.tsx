import { type CSSObject, styled } from '@mui/material/styles';
import { ownProps } from '../../core/style/ownProps';
import { underMouse } from '../lists/underMouse';
import { TypedField } from './TypedField';

export interface FieldLook {
  $activeColor?: string;
}

const disabledColor = 'rgba(0, 0, 0, 0.26)';

/** The common look of every field, whichever kit control draws it. */
export const fieldLook = ({ $activeColor = 'var(--primary)' }: FieldLook): CSSObject => ({
  width: '100%',
  '& .MuiInputBase-input, & .MuiPickersInputBase-sectionsContainer': {
    color: 'var(--text-color)',
    fontSize: '0.875rem',
  },
  // An underlined field is lower than a finger: it also takes a tap on its label, and just under its line.
  '& .MuiInput-input:not(textarea), & .MuiPickersInput-root .MuiPickersInputBase-sectionsContainer': {
    marginTop: -10,
    marginBottom: -5,
    paddingTop: 14,
    paddingBottom: 10,
  },
  '& .MuiInputLabel-root': {
    color: 'var(--text-tertiary)',
    '&.Mui-focused': { color: $activeColor },
    '&.Mui-error': { color: '#ee0000' },
  },
  '& .MuiFormHelperText-root': { color: '#ee0000', fontSize: 'inherit' },

  '& .MuiInput-root, & .MuiPickersInput-root': {
    '&:hover:not(.Mui-disabled, .Mui-error)::before, &::after': { borderBottomColor: $activeColor },
    '&.Mui-error::after, &.Mui-error::before': { borderBottomColor: '#ee0000' },
  },
  '& .MuiOutlinedInput-root, & .MuiPickersOutlinedInput-root': {
    backgroundColor: '#fff',
    borderRadius: '8px',
    '&:hover:not(.Mui-disabled, .Mui-error) fieldset': { borderColor: 'var(--border-input-outlined-hover)' },
    '&.Mui-focused:not(.Mui-error) fieldset': { borderColor: $activeColor },
  },
  '& .Mui-disabled': {
    color: disabledColor,
    WebkitTextFillColor: disabledColor,
    cursor: 'not-allowed',
    '& fieldset': { borderColor: disabledColor },
  },
  // Only under a mouse: after a tap with a finger the shade would stay.
  ...underMouse({ backgroundColor: '#f7f7f7' }),
});

/** A field for typing, in the app's look. For a list of choices take `SelectField`. */
export const AppTextField = styled(TypedField, ownProps)<FieldLook>(fieldLook);

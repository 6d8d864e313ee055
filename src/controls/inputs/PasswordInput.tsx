import Visibility from '@mui/icons-material/Visibility';
import VisibilityOff from '@mui/icons-material/VisibilityOff';
import IconButton from '@mui/material/IconButton';
import InputAdornment from '@mui/material/InputAdornment';
import { useState } from 'react';
import { AppTextField } from './AppTextField';
import { renderFieldError } from './FieldError';
import type { ControlProps } from './formInputProps';
import { commonTextProps } from './TextInputs';

export function PasswordInput(props: ControlProps<'password'>) {
  const [isVisible, setVisible] = useState(false);
  return (
    <AppTextField
      {...commonTextProps(props)}
      id={props.id ?? 'outlined-adornment-password'}
      name={undefined}
      type={isVisible ? 'text' : 'password'}
      autoComplete={props.autoComplete ?? 'current-password'}
      required={props.required || props.variant === 'outlined'}
      helperText={renderFieldError(props.error)}
      // Otherwise a long label would run under the eye icon on a narrow phone.
      sx={{ '& label:not(.MuiInputLabel-shrink)': { maxWidth: 'calc(100% - 3rem)' } }}
      slotProps={{
        htmlInput: { 'data-testid': props.testId, autoCapitalize: 'none', 'aria-invalid': Boolean(props.error) },
        input: {
          endAdornment: (
            <InputAdornment position="end">
              <IconButton
                aria-label="toggle password visibility"
                aria-pressed={isVisible}
                disabled={props.disabled}
                edge={props.variant === 'outlined' && 'end'}
                onClick={() => setVisible(!isVisible)}
                // Keeps the focus in the field, so that the on-screen keyboard stays open.
                onMouseDown={(event) => event.preventDefault()}
              >
                {isVisible ? <VisibilityOff /> : <Visibility />}
              </IconButton>
            </InputAdornment>
          ),
        },
      }}
    />
  );
}

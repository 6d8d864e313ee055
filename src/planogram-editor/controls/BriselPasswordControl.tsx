import VisibilityOffOutlined from '@mui/icons-material/VisibilityOffOutlined';
import VisibilityOutlined from '@mui/icons-material/VisibilityOutlined';
import IconButton from '@mui/material/IconButton';
import InputAdornment from '@mui/material/InputAdornment';
import type { TextFieldProps } from '@mui/material/TextField';
import { useState } from 'react';
import { BriselTextField, type FieldLook } from './briselFields';

/** A password, hidden until its eye is pressed. */
export function BriselPasswordControl(props: TextFieldProps & FieldLook) {
  const [visible, setVisible] = useState(false);
  const eye = (
    <InputAdornment position="end">
      <IconButton
        aria-label="toggle password visibility"
        aria-pressed={visible}
        edge="end"
        onClick={() => setVisible(!visible)}
      >
        {visible ? <VisibilityOffOutlined /> : <VisibilityOutlined />}
      </IconButton>
    </InputAdornment>
  );
  return (
    <BriselTextField
      {...props}
      required
      type={visible ? 'text' : 'password'}
      slotProps={{ ...props.slotProps, input: { endAdornment: eye } }}
    />
  );
}

import Checkbox from '@mui/material/Checkbox';
import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import type { ControlProps } from './formInputProps';

export function CheckboxInput({ value, changed, label }: ControlProps<'checkbox'>) {
  return (
    <Checkbox
      checked={Boolean(value)}
      onChange={(_, isTicked) => changed(isTicked)}
      slotProps={{ input: { 'aria-label': label } }}
    />
  );
}

const SwitchLabel = styled('label')({ display: 'inline-flex', alignItems: 'center', minHeight: 44 });

const labelText = {
  marginRight: '0.5rem',
  color: 'var(--switch-label)',
  fontFamily: '"Open Sans", sans-serif',
  fontSize: '0.875rem',
  fontWeight: 600,
};

/** A track of 36 by 15 pixels under a handle of 22. */
const AppSwitch = styled(Switch)({
  width: 44,
  height: 44,
  padding: '14.5px 4px',
  overflow: 'visible',
  '& .MuiSwitch-track': { borderRadius: 8 },
  '& .MuiSwitch-switchBase': {
    padding: '11px 0',
    '&.Mui-checked': { transform: 'translateX(22px)', color: '#4B77BE' },
    '&.Mui-checked + .MuiSwitch-track': { backgroundColor: '#86d3ff', opacity: 1 },
  },
  '& .MuiSwitch-thumb': { width: 22, height: 22, boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.6)' },
  '&:active .MuiSwitch-thumb': { boxShadow: '0px 0px 1px 5px rgba(0, 0, 0, 0.2)' },
});

export function SwitchInput({ value, changed, label, disabled }: ControlProps<'switch'>) {
  return (
    <SwitchLabel>
      <span className="switchLabel" style={labelText}>
        {label}
      </span>
      <AppSwitch disableRipple checked={Boolean(value)} disabled={disabled} onChange={(_, isOn) => changed(isOn)} />
    </SwitchLabel>
  );
}

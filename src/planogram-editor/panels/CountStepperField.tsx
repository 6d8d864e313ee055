import Typography from '@mui/material/Typography';
import { BriselFormInput } from '../controls/BriselFormInput';
import type { ValueRange } from '../launch/editorConfig';

interface CountStepperFieldProps {
  title: string;
  value?: number;
  setValue: (value: number) => void;
  disabled?: boolean;
  config: ValueRange;
}

export const CountStepperField = ({ title, value, setValue, disabled, config }: CountStepperFieldProps) => (
  <div style={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '0.5rem' }}>
    <Typography variant="body2">{title}</Typography>
    <div>
      <BriselFormInput
        inputType="number"
        isBig
        label={title}
        value={value}
        changed={setValue}
        disabled={disabled}
        config={config}
        customMargin="0.5rem 0"
      />
    </div>
  </div>
);

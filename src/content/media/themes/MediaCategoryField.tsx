import { styled } from '@mui/material/styles';
import { type MouseEventHandler, useId } from 'react';
import { oneLine } from '../../../controls/oneLine';

interface MediaCategoryFieldProps {
  /** The name of the chosen theme. */
  value?: string;
  label: string;
  disabled?: boolean;
  onClick: MouseEventHandler<HTMLElement>;
  error?: string;
}

const SelectLikeFieldBox = styled('button')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  width: '100%',
  minHeight: 44,
  padding: 0,
  border: 0,
  borderBottom: '1px solid rgba(0, 0, 0, 0.42)',
  background: 'transparent',
  color: 'var(--text-color)',
  font: 'inherit',
  cursor: 'pointer',
  '&:disabled': { background: '#f5f5f5', color: 'var(--text-disabled)', cursor: 'not-allowed' },
});

/** A field for a picture's theme: looks like a select, and leads to the tree of themes. */
export function MediaCategoryField({ value, label, disabled, onClick, error }: MediaCategoryFieldProps) {
  const errorId = useId();
  return (
    <div>
      <SelectLikeFieldBox
        type="button"
        disabled={disabled}
        onClick={onClick}
        aria-haspopup="dialog"
        aria-label={value && `${label} : ${value}`}
        aria-describedby={error && errorId}
      >
        <span style={{ ...oneLine, color: value ? undefined : 'var(--text-tertiary)' }}>{value || label}</span>
        <span aria-hidden style={{ fontSize: '0.625rem' }}>
          ▼
        </span>
      </SelectLikeFieldBox>
      {error && (
        <div id={errorId} role="alert" style={{ marginTop: 4, color: 'var(--error)', fontSize: '0.875rem' }}>
          {error}
        </div>
      )}
    </div>
  );
}

import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { underMouse } from '../lists/underMouse';

interface ChipProps {
  onClick: (event: MouseEvent) => void;
  selected?: boolean;
  /** Joins chips that touch into one segmented choice, by square inner corners. */
  customBorderRadius?: string;
  noMarginRight?: boolean;
  style?: CSSProperties;
}

const Chip = styled(ButtonBase)({
  position: 'relative',
  height: '1.75rem',
  padding: '0 0.75rem',
  border: '1px solid var(--btn-border-color)',
  backgroundColor: '#fff',
  ...underMouse({ backgroundColor: '#f7f7f7' }),
  fontFamily: 'inherit',
  fontSize: '0.875rem',
  fontWeight: 700,
  whiteSpace: 'nowrap',
  // Looks low, but takes taps over the height of a finger.
  '&::after': { content: '""', position: 'absolute', inset: '-9px 0' },
});

export const SelectableChip = ({ text, ...props }: ChipProps & { text: string }) => (
  <ChoiceChip {...props}>{text}</ChoiceChip>
);

/** `label` says to a screen reader what the icon shows. */
export const SelectableIconChip = ({ icon, ...props }: ChipProps & { icon: ReactNode; label: string }) => (
  <ChoiceChip {...props}>{icon}</ChoiceChip>
);

function ChoiceChip({
  onClick,
  selected = false,
  style,
  ...props
}: ChipProps & { label?: string; children: ReactNode }) {
  const colors = selected
    ? { color: '#fff', backgroundColor: 'var(--text-secondary)' }
    : { color: 'var(--text-primary)' };
  return (
    <Chip
      aria-label={props.label}
      aria-pressed={selected}
      onClick={onClick}
      style={{
        ...colors,
        borderRadius: props.customBorderRadius ?? '3px',
        marginRight: props.noMarginRight ? undefined : '0.5rem',
        ...style,
      }}
    >
      {props.children}
    </Chip>
  );
}

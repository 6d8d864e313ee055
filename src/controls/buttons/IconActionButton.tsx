import type { ReactNode } from 'react';
import { AppButton, type AppButtonProps } from './AppButton';

interface IconActionButtonProps extends Pick<AppButtonProps, 'onClick' | 'disabled'> {
  icon: ReactNode;
  text: string;
}

const disc = {
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  boxSizing: 'border-box',
  width: '2.5rem',
  height: '2.5rem',
  padding: '0.4rem',
  borderRadius: '50%',
} as const;

/** An action as a disc with its name under it. */
export function IconActionButton({ icon, text, onClick, disabled }: IconActionButtonProps) {
  const color = disabled ? 'var(--text-disabled)' : 'var(--text-link)';
  const discColors = disabled
    ? { color: '#fff', backgroundColor: color }
    : { color, backgroundColor: 'var(--text-link-light)' };
  return (
    <AppButton
      squareBtn
      variant="text"
      onClick={onClick}
      disabled={disabled}
      startIcon={<span style={{ ...disc, ...discColors }}>{icon}</span>}
    >
      <span style={{ color, fontSize: '0.75rem' }}>{text}</span>
    </AppButton>
  );
}

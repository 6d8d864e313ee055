import Fab from '@mui/material/Fab';
import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';
import { useAppSelector } from '../../core/store/appStore';

interface FloatingActionButtonProps {
  icon: ReactNode;
  /** Names the button for screen readers. */
  label: string;
  onClick: () => void;
  disabled?: boolean;
  style?: CSSProperties;
  /** Distance from the bottom of the screen, in place of the usual one. */
  fixedBottomHeight?: string;
  testId?: string;
}

export const FloatingButton = styled(Fab)({
  position: 'fixed',
  right: '1.2rem',
  zIndex: 12,
  color: '#fff',
  background: 'var(--action)',
  '&:hover': { background: 'var(--action)', filter: 'brightness(0.94)' },
  '&.Mui-disabled': { color: '#fff', background: 'grey' },
});

/** How far above the bottom of the screen a floating button stands, in pixels: clear of the menu. */
export const useFloatingBottom = () => useAppSelector((state) => (state.ui.settings.showMenu ? 70 : 20));

/** The main action of a screen, at its bottom right. */
export function FloatingActionButton(props: FloatingActionButtonProps) {
  const { icon, label, onClick, disabled, style, fixedBottomHeight, testId } = props;
  const usualBottom = useFloatingBottom();
  return (
    <FloatingButton
      aria-label={label}
      disabled={disabled}
      onClick={() => onClick()}
      style={{ bottom: fixedBottomHeight ?? usualBottom, ...style }}
      data-testid={testId}
    >
      {icon}
    </FloatingButton>
  );
}

import AddIcon from '@mui/icons-material/Add';
import ButtonBase from '@mui/material/ButtonBase';
import { keyframes, styled } from '@mui/material/styles';
import { type KeyboardEvent, type ReactNode, useRef, useState } from 'react';
import { SpeedDialBackdrop } from '../dialogs/Backdrops';
import { FloatingButton, useFloatingBottom } from './FloatingActionButton';

export interface SpeedDialAction {
  label: string;
  icon: ReactNode;
  /** CSS colour of the disc behind the icon; the primary one when missing. */
  color?: string;
  /** Runs within the tap itself, so it may open the camera or the gallery. */
  onClick: () => void;
  testId?: string;
}

interface SpeedDialProps {
  /** Names the main button for screen readers. */
  label: string;
  /** The entries, from the main button upwards. */
  actions: readonly SpeedDialAction[];
  hidden?: boolean;
  /** Greys the main button, which then does not open. */
  disabled?: boolean;
  /** Distance from the bottom of the screen, in place of the usual one. */
  bottom?: number | string;
  /** The `z-index` of the dial; its backdrop lies just under it. */
  zIndex?: number;
  testId?: string;
}

const Dial = styled('div')({
  position: 'fixed',
  top: '0.5rem',
  right: '1.2rem',
  display: 'flex',
  flexDirection: 'column-reverse',
  alignItems: 'flex-end',
  gap: '0.5rem',
  pointerEvents: 'none',
  '& button': { pointerEvents: 'auto' },
});

const rise = keyframes({ from: { opacity: 0, transform: 'translateY(0.5rem)' } });

/** The column of entries. On a phone held sideways they go on in a second column. */
const Actions = styled('div')({
  display: 'flex',
  flex: 1,
  flexFlow: 'column-reverse wrap-reverse',
  alignItems: 'flex-start',
  minHeight: 0,
  animation: `${rise} 150ms ease-out`,
});

const ActionButton = styled(ButtonBase)({ gap: '0.75rem', padding: '0.375rem 0.5rem', borderRadius: '2rem' });

const SpeedDialActionLabel = styled('span')(({ theme }) => ({
  padding: '0.25rem 0.75rem',
  borderRadius: 4,
  color: '#000',
  background: '#fff',
  boxShadow: theme.shadows[1],
  font: `1rem/1.5 ${theme.typography.fontFamily}`,
  whiteSpace: 'nowrap',
}));

const Disc = styled('span')(({ theme }) => ({
  display: 'grid',
  placeItems: 'center',
  width: 40,
  height: 40,
  borderRadius: '50%',
  color: '#fff',
  boxShadow: theme.shadows[4],
}));

/** The main button of a screen with several main actions: it opens into a column of them. */
export function SpeedDial({ label, actions, hidden, disabled, bottom, zIndex = 12, testId }: SpeedDialProps) {
  const [isAskedOpen, setIsAskedOpen] = useState(false);
  const mainButton = useRef<HTMLButtonElement>(null);
  const usualBottom = useFloatingBottom();
  if (hidden) return null;
  const isOpen = isAskedOpen && !disabled;

  const close = () => {
    setIsAskedOpen(false);
    // The entry that had the focus is gone; a dialog that it opens gives the focus back to this button.
    mainButton.current?.focus();
  };
  const closeOnEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isOpen) return;
    event.stopPropagation();
    close();
  };

  return (
    <>
      <SpeedDialBackdrop open={isOpen} onClick={close} zIndex={zIndex - 1} />
      <Dial style={{ bottom: bottom ?? usualBottom, zIndex }} onKeyDown={closeOnEscape}>
        <FloatingButton
          ref={mainButton}
          aria-label={label}
          aria-expanded={isOpen}
          disabled={disabled}
          onClick={() => setIsAskedOpen(!isOpen)}
          style={{ position: 'relative', right: 0, flex: 'none', background: isOpen ? '#ae1128' : undefined }}
          data-testid={testId}
        >
          <AddIcon style={{ transform: isOpen ? 'rotate(45deg)' : undefined, transition: 'transform 150ms' }} />
        </FloatingButton>
        {isOpen && (
          <Actions role="group" aria-label={label}>
            {actions.map((action) => (
              <ActionButton
                key={action.label}
                data-testid={action.testId}
                onClick={() => {
                  close();
                  action.onClick();
                }}
              >
                <SpeedDialActionLabel>{action.label}</SpeedDialActionLabel>
                <Disc aria-hidden style={{ background: action.color ?? 'var(--primary)' }}>
                  {action.icon}
                </Disc>
              </ActionButton>
            ))}
          </Actions>
        )}
      </Dial>
    </>
  );
}

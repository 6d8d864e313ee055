import MoreVertIcon from '@mui/icons-material/MoreVert';
import { styled } from '@mui/material/styles';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { PositionedBottomSheet } from '../sheets/BottomSheet';

interface MoreActionsButtonProps {
  /** Whose actions they are, where several such buttons show. */
  of?: string;
  disabled?: boolean;
  /** The menu rises from the bottom of the screen instead of hanging from the button. */
  isDrawer?: boolean;
  testId?: string;
  /** The `MenuEntry`s. What an entry does goes through `run`, which closes the menu first. */
  children: (run: (action: () => void) => () => void) => ReactNode;
}

/** The browser's own button: a list may have many. */
const MoreButton = styled('button')({
  position: 'relative',
  display: 'grid',
  placeItems: 'center',
  flexShrink: 0,
  width: 44,
  height: 44,
  padding: 0,
  border: 0,
  borderRadius: '50%',
  background: 'none',
  color: 'var(--text-tertiary)',
  cursor: 'pointer',
  '&:hover': { background: 'rgba(0, 0, 0, 0.04)' },
  '&:disabled': { background: 'none', color: 'var(--text-disabled)', cursor: 'default' },
});

/** The button with what can be done to a record, and its menu. */
export function MoreActionsButton({ of, disabled, isDrawer, testId, children }: MoreActionsButtonProps) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const label = of ? `${t('more-actions')} : ${of}` : t('more-actions');
  const close = () => setAnchor(null);
  const run = (action: () => void) => () => {
    close();
    action();
  };
  return (
    <>
      <MoreButton
        type="button"
        aria-label={label}
        aria-haspopup="menu"
        aria-expanded={anchor !== null}
        disabled={disabled}
        data-testid={testId}
        onClick={(event) => setAnchor(event.currentTarget)}
      >
        <MoreVertIcon />
      </MoreButton>
      {anchor && (
        <PositionedBottomSheet show isFloating={!isDrawer} label={label} anchorRef={anchor} modalClosed={close}>
          {children(run)}
        </PositionedBottomSheet>
      )}
    </>
  );
}

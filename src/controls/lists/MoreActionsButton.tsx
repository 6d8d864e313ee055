import MoreVertIcon from '@mui/icons-material/MoreVert';
import IconButton from '@mui/material/IconButton';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { PositionedBottomSheet } from '../sheets/BottomSheet';

interface MoreActionsButtonProps {
  /** Whose actions they are, where several such buttons show. */
  of?: string;
  disabled?: boolean;
  /** The `MenuEntry`s. What an entry does goes through `run`, which closes the menu first. */
  children: (run: (action: () => void) => () => void) => ReactNode;
}

/** The button with what can be done to a record, and its menu. */
export function MoreActionsButton({ of, disabled, children }: MoreActionsButtonProps) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const close = () => setAnchor(null);
  const run = (action: () => void) => () => {
    close();
    action();
  };
  return (
    <>
      <IconButton
        aria-label={of ? `${t('more-actions')} : ${of}` : t('more-actions')}
        aria-haspopup="menu"
        aria-expanded={anchor !== null}
        disabled={disabled}
        onClick={(event) => setAnchor(event.currentTarget)}
        sx={{ width: 44, height: 44, color: 'var(--text-tertiary)' }}
      >
        <MoreVertIcon />
      </IconButton>
      {anchor && (
        <PositionedBottomSheet isFloating anchorRef={anchor} modalClosed={close}>
          {children(run)}
        </PositionedBottomSheet>
      )}
    </>
  );
}

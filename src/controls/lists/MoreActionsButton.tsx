import MoreVertIcon from '@mui/icons-material/MoreVert';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { RoundIconButton } from '../buttons/RoundIconButton';
import { PositionedBottomSheet } from '../sheets/BottomSheet';

interface MoreActionsButtonProps {
  /** The record's name, by which a screen reader tells several such buttons apart. */
  of?: string;
  disabled?: boolean;
  /** Lets the menu rise from the bottom of the screen instead of hanging from the button. */
  isDrawer?: boolean;
  testId?: string;
  onOpen?: () => void;
  /** Draws the `MenuEntry`s. What an entry does goes through `run`, which closes the menu first. */
  children: (run: (action: () => void) => () => void) => ReactNode;
}

/** The button that opens the menu of what can be done to a record. */
export function MoreActionsButton({ of, disabled, isDrawer, testId, onOpen, children }: MoreActionsButtonProps) {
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
      <RoundIconButton
        type="button"
        aria-label={label}
        aria-haspopup="menu"
        aria-expanded={anchor !== null}
        disabled={disabled}
        data-testid={testId}
        onClick={(event) => {
          setAnchor(event.currentTarget);
          onOpen?.();
        }}
      >
        <MoreVertIcon />
      </RoundIconButton>
      {anchor && (
        <PositionedBottomSheet show isFloating={!isDrawer} label={label} anchorRef={anchor} modalClosed={close}>
          {children(run)}
        </PositionedBottomSheet>
      )}
    </>
  );
}

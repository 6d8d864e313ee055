import AddIcon from '@mui/icons-material/Add';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { CSSProperties, MouseEvent } from 'react';
import { useRoundedHoverItemStyles } from '../lists/hoverItemStyles';
import { AppButton } from './AppButton';

interface AddLinkButtonProps {
  title: string;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
  disabled?: boolean;
  /** Draws a filled button, for a place where adding is the main thing to do. */
  primaryButton?: boolean;
  noMargin?: boolean;
  style?: CSSProperties;
}

const LinkLikeButton = styled(ButtonBase)({
  gap: '0.5rem',
  minHeight: 44,
  marginBottom: '1.5rem',
  color: 'var(--text-link)',
  fontFamily: 'inherit',
  fontSize: '1rem',
  '&.Mui-disabled': { color: 'var(--text-disabled)' },
});

/** The `style` of an `AddLinkButton` that stands alone, under a section. */
export const outlinedPill = {
  marginTop: '0.5rem',
  paddingInline: '0.75rem 1rem',
  border: '1px solid var(--btn-border-color)',
  borderRadius: 22,
};

/** Adds a record to the list beside the button, which looks like a link. */
export function AddLinkButton({ title, onClick, disabled, primaryButton, noMargin, style }: AddLinkButtonProps) {
  const { item } = useRoundedHoverItemStyles();
  if (primaryButton) {
    return (
      <AppButton startIcon={<AddIcon />} disabled={disabled} onClick={onClick} testId={title}>
        {title}
      </AppButton>
    );
  }
  return (
    <LinkLikeButton
      className={item}
      disabled={disabled}
      onClick={onClick}
      style={{ marginBottom: noMargin ? 0 : undefined, ...style }}
      data-testid={title}
    >
      <AddIcon sx={{ fontSize: 16 }} />
      {title}
    </LinkLikeButton>
  );
}

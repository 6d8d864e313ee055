import Dialog from '@mui/material/Dialog';
import { styled, useTheme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { type PropsWithChildren, useId } from 'react';

interface ModalProps {
  $show: boolean;
  /** Called by a click beside the dialog and by the escape key. */
  modalClosed: () => void;
  title?: string;
  $width?: string;
  $maxWidth?: string;
  $minWidth?: string;
  $height?: string;
  $maxHeight?: string;
  overflow?: string;
  borderRadius?: string;
  $noAnimation?: boolean;
  /** Leaves no margin at the sides of a phone, for long forms. */
  fillsPhoneWidth?: boolean;
}

export const TitleBand = styled(Typography)({
  position: 'sticky',
  top: 0,
  zIndex: 1,
  boxSizing: 'border-box',
  width: '100%',
  padding: '0.5rem',
  textAlign: 'center',
  fontWeight: 600,
  background: 'var(--very-light-grey)',
  borderBottom: '1px solid var(--medium-grey)',
  borderRadius: '5px 5px 0 0',
}) as typeof Typography;

/** Limits a length to the screen, so that a phone always shows the whole dialog. */
const onScreen = (length: string) => `min(${length}, calc(100% - 2rem))`;

/** A dialog for forms and pickers. Its content exists only while it is shown. */
export function Modal({
  $show,
  modalClosed,
  title,
  $width = '30rem',
  $maxWidth = '30rem',
  $minWidth,
  $height = 'auto',
  $maxHeight = '30rem',
  overflow = 'auto',
  borderRadius,
  $noAnimation = false,
  fillsPhoneWidth,
  children,
}: PropsWithChildren<ModalProps>) {
  const titleId = useId();
  const onPhone = useTheme().breakpoints.down('sm');
  const surface = {
    boxSizing: 'border-box' as const,
    margin: '1rem',
    width: $width,
    maxWidth: onScreen($maxWidth),
    minWidth: $minWidth && onScreen($minWidth),
    height: $height,
    maxHeight: onScreen($maxHeight),
    overflow,
    borderRadius,
    transition: $noAnimation ? 'none' : 'all 0.2s ease-out',
    ...(fillsPhoneWidth && { [onPhone]: { width: '100%', maxWidth: '100%', marginInline: 0 } }),
  };
  return (
    <Dialog
      open={$show}
      onClose={modalClosed}
      // Clicks in the dialog must not reach the card that opened it.
      onClick={(event) => event.stopPropagation()}
      aria-labelledby={title && titleId}
      slotProps={{ paper: { sx: surface } }}
    >
      {title && (
        <TitleBand id={titleId} variant="h3" component="h2">
          {title}
        </TitleBand>
      )}
      {children}
    </Dialog>
  );
}

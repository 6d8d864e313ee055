import Typography from '@mui/material/Typography';
import { type ReactNode, useContext } from 'react';
import { Modal } from '../dialogs/Modal';
import { BottomSheet } from '../sheets/BottomSheet';
import { SheetTitleId } from '../sheets/SheetTitleBars';

interface FrameProps {
  title: string;
  close: () => unknown;
  children: ReactNode;
}

export const DialogFrame = ({ title, close, children }: FrameProps) => (
  <Modal $show modalClosed={close} title={title} $maxHeight="80vh" $maxWidth="85vw">
    {children}
  </Modal>
);

export const SheetFrame = ({ title, close, children }: FrameProps) => (
  <BottomSheet show modalClosed={close} noPadding>
    <SheetHeading title={title} />
    {children}
  </BottomSheet>
);

function SheetHeading({ title }: { title: string }) {
  return (
    <Typography
      id={useContext(SheetTitleId)}
      component="h2"
      variant="h3"
      sx={{ marginTop: '1.2rem', padding: '0.5rem', textAlign: 'center', fontWeight: 600 }}
      style={{ background: 'var(--very-light-grey)', borderBottom: '1px solid var(--medium-grey)' }}
    >
      {title}
    </Typography>
  );
}

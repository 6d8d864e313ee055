import MenuBookIcon from '@mui/icons-material/MenuBookOutlined';
import Drawer from '@mui/material/Drawer';
import type { ReactNode } from 'react';
import { AppButton } from '../../../controls/buttons/AppButton';

interface FamilyDrawerProps {
  title: string;
  open: boolean;
  close: () => void;
  children: ReactNode;
}

/** The drawer in which tablets show the family selector. */
export const FamilyDrawer = ({ title, open, close, children }: FamilyDrawerProps) => (
  <Drawer open={open} onClose={close} slotProps={{ paper: { 'aria-label': title, style: { width: '20rem' } } }}>
    {children}
  </Drawer>
);

/** Opens the family selector. */
export const FamilySelectorButton = ({ title, onClick }: { title: string; onClick: () => void }) => (
  <AppButton
    variant="outlined"
    startIcon={<MenuBookIcon />}
    onClick={onClick}
    style={{ flexShrink: 0, padding: '0 1rem' }}
  >
    {title}
  </AppButton>
);

import type { ReactNode } from 'react';
import { MenuRow } from './ListRows';

interface MenuEntryProps {
  icon: ReactNode;
  text: string;
  onClick: () => void;
  disabled?: boolean;
  $divider?: boolean;
  /** Of text and icon. */
  color?: string;
}

/** One action in the menu of a record. */
export const MenuEntry = ({ icon, text, color, ...row }: MenuEntryProps) => (
  <MenuRow {...row} style={{ justifyContent: 'flex-start', gap: '1rem', padding: '0 1rem', color }}>
    {icon}
    {text}
  </MenuRow>
);

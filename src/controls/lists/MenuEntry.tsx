import DeleteIcon from '@mui/icons-material/DeleteOutlined';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { MenuRow } from './ListRows';

interface MenuEntryProps {
  icon: ReactNode;
  text: string;
  onClick: () => void;
  disabled?: boolean;
  $divider?: boolean;
  /** The colour of text and icon. */
  color?: string;
}

/** One action in the menu of a record. */
export const MenuEntry = ({ icon, text, color, ...row }: MenuEntryProps) => (
  <MenuRow {...row} style={{ justifyContent: 'flex-start', gap: '1rem', padding: '0 1rem', color }}>
    {icon}
    {text}
  </MenuRow>
);

/** The entry that deletes the record: red, unless it is not allowed. `text` stands in place of "delete". */
export function DeleteEntry({ text, ...entry }: Omit<MenuEntryProps, 'icon' | 'text' | 'color'> & { text?: string }) {
  const { t } = useTranslation();
  const color = entry.disabled ? undefined : 'var(--action)';
  return <MenuEntry {...entry} icon={<DeleteIcon />} text={text ?? t('delete')} color={color} />;
}

import PlaylistAdd from '@mui/icons-material/PlaylistAdd';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { CustomerRecord } from '../../../core/records/customer';

/**
 * "Add to list" in the menu of a customer's sheet: the menu's `entry`, `open` for its click, and the props of
 * `AddToListDialog` or `AddToListSheet`.
 */
export function useAddToList(customer: CustomerRecord | undefined) {
  const { t } = useTranslation();
  const [$isOpen, setIsOpen] = useState(false);
  return {
    entry: { icon: <PlaylistAdd />, text: t('add-to-list'), disabled: !customer },
    open: () => setIsOpen(true),
    dialog: { $isOpen, closeModal: () => setIsOpen(false), customer },
  };
}

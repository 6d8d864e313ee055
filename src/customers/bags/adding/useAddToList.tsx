import PlaylistAdd from '@mui/icons-material/PlaylistAdd';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { CustomerRecord } from '../../../core/records/customer';

/** For the menu of a customer's sheet: its `entry`, what that does, and what the dialog or sheet takes. */
export function useAddToList(customer: CustomerRecord | undefined) {
  const { t } = useTranslation();
  const [$isOpen, setIsOpen] = useState(false);
  return {
    entry: { icon: <PlaylistAdd />, text: t('add-to-list'), disabled: !customer },
    open: () => setIsOpen(true),
    dialog: { $isOpen, closeModal: () => setIsOpen(false), customer },
  };
}

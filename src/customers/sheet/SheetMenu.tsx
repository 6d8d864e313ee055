import Edit from '@mui/icons-material/Edit';
import MoreVert from '@mui/icons-material/MoreVert';
import PlaylistAdd from '@mui/icons-material/PlaylistAdd';
import IconButton from '@mui/material/IconButton';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BottomSheet } from '../../controls/BottomSheet';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { AddToListDialog } from '../bags/AddToList';
import type { CustomerSheet } from './useCustomerSheet';

interface SheetMenuProps {
  sheet: CustomerSheet;
  /** Starts changing the details, where that can be done. */
  edit?: () => void;
}

/** The button with what can be done for the customer as a whole. */
export function SheetMenu({ sheet, edit }: SheetMenuProps) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [isAdding, setIsAdding] = useState(false);
  const { customer, privateBags } = sheet;

  const close = () => setAnchor(null);
  const run = (action: () => void) => () => {
    close();
    action();
  };

  return (
    <>
      <IconButton
        aria-label={t('more-actions')}
        aria-haspopup="menu"
        aria-expanded={anchor !== null}
        onClick={(event) => setAnchor(event.currentTarget)}
        sx={{ width: 44, height: 44, color: 'var(--text-secondary)' }}
      >
        <MoreVert />
      </IconButton>
      {anchor && (
        <BottomSheet isFloating anchorRef={anchor} modalClosed={close}>
          {edit && <MenuEntry icon={<Edit />} text={t('edit')} color="var(--primary)" onClick={run(edit)} $divider />}
          <MenuEntry
            icon={<PlaylistAdd />}
            text={t('add-to-list')}
            disabled={!customer}
            onClick={run(() => setIsAdding(true))}
          />
        </BottomSheet>
      )}
      <AddToListDialog
        $isOpen={isAdding}
        closeModal={() => setIsAdding(false)}
        listBag={privateBags.bags}
        customer={customer}
        callbackUpdate={privateBags.reload}
      />
    </>
  );
}

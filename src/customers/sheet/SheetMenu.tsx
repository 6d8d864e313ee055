import Edit from '@mui/icons-material/Edit';
import PlaylistAdd from '@mui/icons-material/PlaylistAdd';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { ActivityMenuEntries } from '../activities/ActivityMenuEntries';
import { AddToListDialog } from '../bags/adding/AddToList';
import type { CustomerSheet } from './useCustomerSheet';

interface SheetMenuProps {
  sheet: CustomerSheet;
  /** Starts changing the details, where that can be done. */
  edit?: () => void;
}

/** The button with what can be done for the customer as a whole. */
export function SheetMenu({ sheet, edit }: SheetMenuProps) {
  const { t } = useTranslation();
  const [isAdding, setIsAdding] = useState(false);
  const { customer, privateBags, activities } = sheet;
  return (
    <>
      <MoreActionsButton>
        {(run) => (
          <>
            {edit && <MenuEntry icon={<Edit />} text={t('edit')} color="var(--primary)" onClick={run(edit)} $divider />}
            <MenuEntry
              icon={<PlaylistAdd />}
              text={t('add-to-list')}
              disabled={!customer}
              onClick={run(() => setIsAdding(true))}
              $divider={activities.kinds.some((kind) => kind.menuEntry)}
            />
            <ActivityMenuEntries activities={activities} run={run} />
          </>
        )}
      </MoreActionsButton>
      <AddToListDialog
        $isOpen={isAdding}
        closeModal={() => setIsAdding(false)}
        listBag={privateBags.bags}
        customer={customer}
        callbackUpdate={privateBags.load}
      />
    </>
  );
}

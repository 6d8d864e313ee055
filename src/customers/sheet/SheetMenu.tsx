import Edit from '@mui/icons-material/Edit';
import { useTranslation } from 'react-i18next';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { ActivityMenuEntries } from '../activities/ActivityMenuEntries';
import { AddToListDialog } from '../bags/adding/AddToList';
import { useAddToList } from '../bags/adding/useAddToList';
import type { CustomerSheet } from './useCustomerSheet';

interface SheetMenuProps {
  sheet: CustomerSheet;
  /** Starts editing the details. Leave out where they cannot be edited. */
  edit?: () => void;
}

/** The menu with the actions for the customer as a whole. */
export function SheetMenu({ sheet, edit }: SheetMenuProps) {
  const { t } = useTranslation();
  const { customer, activities } = sheet;
  const adding = useAddToList(customer);
  return (
    <>
      <MoreActionsButton>
        {(run) => (
          <>
            {edit && <MenuEntry icon={<Edit />} text={t('edit')} color="var(--primary)" onClick={run(edit)} $divider />}
            <MenuEntry
              {...adding.entry}
              onClick={run(adding.open)}
              $divider={activities.kinds.some((kind) => kind.menuEntry)}
            />
            <ActivityMenuEntries activities={activities} run={run} />
          </>
        )}
      </MoreActionsButton>
      <AddToListDialog {...adding.dialog} />
    </>
  );
}

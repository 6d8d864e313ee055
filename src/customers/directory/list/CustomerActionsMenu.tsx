import DirectionsIcon from '@mui/icons-material/Directions';
import AddVisitIcon from '@mui/icons-material/EditCalendarOutlined';
import MailIcon from '@mui/icons-material/MailOutlined';
import PlaylistAddIcon from '@mui/icons-material/PlaylistAdd';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsLargeUp } from '../../../controls/breakpoints';
import { RoundIconButton } from '../../../controls/buttons/RoundIconButton';
import { MenuEntry } from '../../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../../controls/lists/MoreActionsButton';
import { filledChannel } from '../../../core/customers/customerDisplay';
import { destinationText, driveTo } from '../../../core/customers/directions';
import { openInOtherApp } from '../../../core/page/leaveQuestion';
import type { CustomerRecord } from '../../../core/records/customer';
import { MapDialog } from '../../../shell/MapDialog';
import { AddToListDialog } from '../../bags/adding/AddToList';
import type { CustomerBagRecord } from '../../bags/customerBagRecord';
import { useAddVisit } from '../AddVisit';

interface CustomerActionsMenuProps {
  customer: CustomerRecord;
  /** The user's own lists. */
  listBag: CustomerBagRecord[];
  /** Called once one of them was created or changed. */
  callbackUpdate?: () => unknown;
}

/** The button with what can be done for a customer from any list: plan a visit, drive there, write, put into a list. */
export function CustomerActionsMenu({ customer, listBag, callbackUpdate }: CustomerActionsMenuProps) {
  const { t } = useTranslation();
  const [opened, setOpened] = useState<'map' | 'lists'>();
  const close = () => setOpened(undefined);
  const email = filledChannel(customer.email);
  const drive = () => driveTo(customer, () => setOpened('map'));
  const addVisit = useAddVisit();
  const hasVisitButton = useIsLargeUp();
  return (
    <>
      {addVisit && hasVisitButton && (
        <RoundIconButton
          type="button"
          aria-label={`${t('add-visit')} : ${customer.name ?? ''}`}
          title={t('add-visit')}
          onClick={() => addVisit({ customer })}
        >
          <AddVisitIcon />
        </RoundIconButton>
      )}
      <MoreActionsButton of={customer.name ?? ''}>
        {(run) => (
          <>
            {addVisit && !hasVisitButton && (
              <MenuEntry
                icon={<AddVisitIcon />}
                text={t('add-visit')}
                onClick={run(() => addVisit({ customer }))}
                $divider
              />
            )}
            <MenuEntry icon={<DirectionsIcon />} text={t('directions')} onClick={run(drive)} $divider />
            <MenuEntry
              icon={<MailIcon />}
              text={t('email')}
              disabled={!email}
              onClick={run(() => openInOtherApp(`mailto:${email}`))}
              $divider
            />
            <MenuEntry icon={<PlaylistAddIcon />} text={t('add-to-list')} onClick={run(() => setOpened('lists'))} />
          </>
        )}
      </MoreActionsButton>
      {opened === 'map' && <MapDialog destination={destinationText(customer)} show setShow={close} />}
      {opened === 'lists' && (
        <AddToListDialog
          $isOpen
          closeModal={close}
          listBag={listBag}
          customer={customer}
          callbackUpdate={callbackUpdate}
        />
      )}
    </>
  );
}

import DirectionsIcon from '@mui/icons-material/Directions';
import AddVisitIcon from '@mui/icons-material/EditCalendarOutlined';
import MailIcon from '@mui/icons-material/MailOutlined';
import PlaylistAddIcon from '@mui/icons-material/PlaylistAdd';
import RetryIcon from '@mui/icons-material/Refresh';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsLargeUp } from '../../../controls/breakpoints';
import { RoundIconButton } from '../../../controls/buttons/RoundIconButton';
import { MenuEntry } from '../../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../../controls/lists/MoreActionsButton';
import { filledChannel, mailLink } from '../../../core/customers/customerDisplay';
import { fetchCustomer } from '../../../core/customers/customers';
import { destinationText, driveTo } from '../../../core/customers/directions';
import { openInOtherApp } from '../../../core/page/leaveQuestion';
import { useRead } from '../../../core/reading/useRead';
import type { CustomerRecord } from '../../../core/records/customer';
import type { VisitRecord } from '../../../core/records/visit';
import { MapDialog } from '../../../shell/directions/MapDialog';
import { AddToListDialog } from '../../bags/adding/AddToList';
import { useAddVisit } from '../AddVisit';

export interface CustomerActionsMenuProps {
  customer: CustomerRecord;
  /**
   * Set when little more than the customer's id and name is known. He is read when the menu opens, and its entries are
   * disabled until then.
   */
  isSketch?: boolean;
  disabled?: boolean;
  onVisitCreated?: (visit: VisitRecord) => void;
}

function useWholeCustomer({ customer, isSketch }: CustomerActionsMenuProps) {
  const [isWanted, setIsWanted] = useState(false);
  const read = useRead(isSketch && isWanted && customer['cmr-uid'], (cmrUid) => fetchCustomer(cmrUid));
  const whole = isSketch ? read.answer : customer;
  const hasFailed = isWanted && !whole && !read.isLoading;
  return { whole, hasFailed, ask: () => (hasFailed ? read.retry() : setIsWanted(Boolean(isSketch))) };
}

/** The menu of a customer in any list: plan a visit, drive there, write to him, add him to a list. */
export function CustomerActionsMenu(props: CustomerActionsMenuProps) {
  const { disabled, onVisitCreated } = props;
  const { t } = useTranslation();
  const { whole, hasFailed, ask } = useWholeCustomer(props);
  const customer = whole ?? props.customer;
  const [opened, setOpened] = useState<'map' | 'lists'>();
  const close = () => setOpened(undefined);
  const email = filledChannel(whole?.email);
  const drive = () => driveTo(customer, () => setOpened('map'));
  const addVisit = useAddVisit();
  // Does not wait for the whole customer, because the dialog reads him itself.
  const planVisit = () => addVisit?.({ customer, onCreated: onVisitCreated });
  const hasVisitButton = useIsLargeUp();
  return (
    <>
      {addVisit && hasVisitButton && (
        <RoundIconButton
          type="button"
          aria-label={`${t('add-visit')} : ${customer.name ?? ''}`}
          title={t('add-visit')}
          disabled={disabled}
          onClick={planVisit}
        >
          <AddVisitIcon />
        </RoundIconButton>
      )}
      <MoreActionsButton of={customer.name ?? ''} disabled={disabled} onOpen={ask}>
        {(run) => (
          <>
            {hasFailed && (
              <MenuEntry
                icon={<RetryIcon />}
                text={`${t('read-failed')}. ${t('retry')}`}
                color="var(--error)"
                onClick={ask}
                $divider
              />
            )}
            {addVisit && !hasVisitButton && (
              <MenuEntry
                icon={<AddVisitIcon />}
                text={t('add-visit')}
                disabled={!whole}
                onClick={run(planVisit)}
                $divider
              />
            )}
            <MenuEntry
              icon={<DirectionsIcon />}
              text={t('directions')}
              disabled={!whole}
              onClick={run(drive)}
              $divider
            />
            <MenuEntry
              icon={<MailIcon />}
              text={t('email')}
              disabled={!email}
              onClick={run(() => openInOtherApp(mailLink(email)))}
              $divider
            />
            <MenuEntry
              icon={<PlaylistAddIcon />}
              text={t('add-to-list')}
              disabled={!whole}
              onClick={run(() => setOpened('lists'))}
            />
          </>
        )}
      </MoreActionsButton>
      {opened === 'map' && <MapDialog destination={destinationText(customer)} show setShow={close} />}
      {opened === 'lists' && <AddToListDialog $isOpen closeModal={close} customer={customer} />}
    </>
  );
}

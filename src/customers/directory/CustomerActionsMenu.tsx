import DirectionsIcon from '@mui/icons-material/Directions';
import MailIcon from '@mui/icons-material/MailOutlined';
import MoreVertIcon from '@mui/icons-material/MoreVert';
import PlaylistAddIcon from '@mui/icons-material/PlaylistAdd';
import IconButton from '@mui/material/IconButton';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { PositionedBottomSheet } from '../../controls/BottomSheet';
import { MenuRow } from '../../controls/lists/ListRows';
import { filledChannel } from '../../core/customers/customerDisplay';
import { destinationText, openDirections } from '../../core/customers/directions';
import { notify } from '../../core/page/notify';
import type { CustomerRecord } from '../../core/records/customer';
import { MapDialog } from '../../shell/MapDialog';
import { AddToListDialog } from '../bags/AddToList';
import type { CustomerBagRecord } from '../bags/customerBagRecord';

interface CustomerActionsMenuProps {
  customer: CustomerRecord;
  /** The user's own lists. */
  listBag: CustomerBagRecord[];
  /** Called once one of them was created or changed. */
  callbackUpdate?: () => unknown;
}

/** The button with what can be done for a customer from any list: drive there, write, put into a list. */
export function CustomerActionsMenu({ customer, listBag, callbackUpdate }: CustomerActionsMenuProps) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [opened, setOpened] = useState<'map' | 'lists'>();
  const email = filledChannel(customer.email);

  const close = () => setAnchor(null);
  const run = (action: () => void) => () => {
    close();
    action();
  };
  const drive = () => {
    if (navigator.onLine) openDirections(destinationText(customer), () => setOpened('map'));
    else notify('error', t('your-are-not-connected-to-internet'));
  };

  return (
    <>
      <IconButton
        aria-label={`${t('more-actions')} : ${customer.name ?? ''}`}
        aria-haspopup="menu"
        aria-expanded={anchor !== null}
        onClick={(event) => setAnchor(event.currentTarget)}
        sx={{ width: 44, height: 44, color: 'var(--text-tertiary)' }}
      >
        <MoreVertIcon />
      </IconButton>
      {anchor && (
        <PositionedBottomSheet isFloating anchorRef={anchor} modalClosed={close}>
          <Entry icon={<DirectionsIcon />} text={t('directions')} onClick={run(drive)} $divider />
          <Entry
            icon={<MailIcon />}
            text={t('email')}
            disabled={!email}
            onClick={run(() => window.location.assign(`mailto:${email}`))}
            $divider
          />
          <Entry icon={<PlaylistAddIcon />} text={t('add-to-list')} onClick={run(() => setOpened('lists'))} />
        </PositionedBottomSheet>
      )}
      {opened === 'map' && (
        <MapDialog destination={destinationText(customer)} show setShow={() => setOpened(undefined)} />
      )}
      <AddToListDialog
        $isOpen={opened === 'lists'}
        closeModal={() => setOpened(undefined)}
        listBag={listBag}
        customer={customer}
        callbackUpdate={callbackUpdate}
      />
    </>
  );
}

interface EntryProps {
  icon: ReactNode;
  text: string;
  onClick: () => void;
  disabled?: boolean;
  $divider?: boolean;
}

const Entry = ({ icon, text, ...row }: EntryProps) => (
  <MenuRow {...row} style={{ justifyContent: 'flex-start', gap: '1rem', padding: '0 1rem' }}>
    {icon}
    {text}
  </MenuRow>
);

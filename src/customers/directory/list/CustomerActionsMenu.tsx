import DirectionsIcon from '@mui/icons-material/Directions';
import MailIcon from '@mui/icons-material/MailOutlined';
import MoreVertIcon from '@mui/icons-material/MoreVert';
import PlaylistAddIcon from '@mui/icons-material/PlaylistAdd';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MenuEntry } from '../../../controls/lists/MenuEntry';
import { PositionedBottomSheet } from '../../../controls/sheets/BottomSheet';
import { filledChannel } from '../../../core/customers/customerDisplay';
import { destinationText, openDirections } from '../../../core/customers/directions';
import { notify } from '../../../core/page/notify';
import type { CustomerRecord } from '../../../core/records/customer';
import { MapDialog } from '../../../shell/MapDialog';
import { AddToListDialog } from '../../bags/AddToList';
import type { CustomerBagRecord } from '../../bags/customerBagRecord';

interface CustomerActionsMenuProps {
  customer: CustomerRecord;
  /** The user's own lists. */
  listBag: CustomerBagRecord[];
  /** Called once one of them was created or changed. */
  callbackUpdate?: () => unknown;
}

const MoreButton = styled('button')({
  display: 'grid',
  placeItems: 'center',
  width: 44,
  height: 44,
  padding: 0,
  border: 0,
  borderRadius: '50%',
  background: 'none',
  color: 'var(--text-tertiary)',
  cursor: 'pointer',
  '&:hover': { background: 'rgba(0, 0, 0, 0.04)' },
  '&:focus-visible': { outline: '2px solid var(--primary)' },
});

/** The button with what can be done for a customer from any list: drive there, write, put into a list. */
export function CustomerActionsMenu(props: CustomerActionsMenuProps) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  // A list has many of these buttons, and few are pressed.
  const [wasOpened, setWasOpened] = useState(false);
  return (
    <>
      <MoreButton
        type="button"
        aria-label={`${t('more-actions')} : ${props.customer.name ?? ''}`}
        aria-haspopup="menu"
        aria-expanded={anchor !== null}
        onClick={(event) => {
          setAnchor(event.currentTarget);
          setWasOpened(true);
        }}
      >
        <MoreVertIcon />
      </MoreButton>
      {wasOpened && <CustomerActions {...props} anchor={anchor} close={() => setAnchor(null)} />}
    </>
  );
}

interface CustomerActionsProps extends CustomerActionsMenuProps {
  anchor: HTMLElement | null;
  close: () => void;
}

function CustomerActions({ customer, listBag, callbackUpdate, anchor, close }: CustomerActionsProps) {
  const { t } = useTranslation();
  const [opened, setOpened] = useState<'map' | 'lists'>();
  const email = filledChannel(customer.email);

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
      {anchor && (
        <PositionedBottomSheet isFloating anchorRef={anchor} modalClosed={close}>
          <MenuEntry icon={<DirectionsIcon />} text={t('directions')} onClick={run(drive)} $divider />
          <MenuEntry
            icon={<MailIcon />}
            text={t('email')}
            disabled={!email}
            onClick={run(() => window.location.assign(`mailto:${email}`))}
            $divider
          />
          <MenuEntry icon={<PlaylistAddIcon />} text={t('add-to-list')} onClick={run(() => setOpened('lists'))} />
        </PositionedBottomSheet>
      )}
      <MapDialog destination={destinationText(customer)} show={opened === 'map'} setShow={() => setOpened(undefined)} />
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

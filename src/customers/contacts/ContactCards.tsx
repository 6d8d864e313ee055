import { useIsTablet } from '../../controls/breakpoints';
import type { ActivityCardsProps, ActivityCreationProps, ActivityPageProps } from '../activities/activityKind';
import { ContactCardGrid } from './ContactCardGrid';
import type { ContactRecord } from './contactRecord';
import { ContactsMasterDetail } from './detail/ContactsMasterDetail';
import { ContactCreationModal } from './editing/ContactCreationModal';

/** A customer's contacts. On a phone, which has no room for a contact beside the list, a click opens his own screen. */
export const ContactCards = ({ records, displayCount, select }: ActivityCardsProps<ContactRecord>) => (
  <ContactCardGrid
    contactList={records}
    displayCount={displayCount}
    setSelectedContact={useIsTablet() ? select : undefined}
    moreInfos
    inline
    hideCustomers
    forceOnePerLine
    forceSmallSize
  />
);

export const CompactContactCards = ({ records, displayCount }: ActivityCardsProps<ContactRecord>) => (
  <ContactCardGrid
    contactList={records}
    displayCount={displayCount}
    inline
    hideCustomers
    forceOnePerLine
    forceSmallSize
  />
);

export const ContactsPage = (props: ActivityPageProps<ContactRecord>) => (
  <div style={{ maxWidth: 1200 }}>
    <ContactsMasterDetail
      contactList={props.records}
      selectedContact={props.selected}
      setSelectedContact={props.select}
      setIsEdit={props.setIsEditing}
      hideCustomers
    />
  </div>
);

export const ContactCreation = ({ host, select, close }: ActivityCreationProps<ContactRecord>) => (
  <ContactCreationModal cmr_uid={host.cmrUid} addContactModal setAddContactModal={close} setSelectedContact={select} />
);

import { useTranslation } from 'react-i18next';
import { CustomerSummaryCard } from '../../cards/CustomerSummaryCard';
import type { ContactRecord } from '../contactRecord';
import { ContactActionsMenu } from '../editing/ContactActionsMenu';
import { ContactDetails } from './ContactDetails';

interface ContactDetailPanelProps {
  selectedContact: ContactRecord;
  /** Shows the form. The caller sets this to false when another contact is chosen. */
  isEditing: boolean;
  setIsEditing: (isEditing: boolean) => void;
  onRemoved: () => void;
  hideCustomers?: boolean;
}

/** Shows the chosen contact beside the list. */
export function ContactDetailPanel(props: ContactDetailPanelProps) {
  const { selectedContact: contact, isEditing, setIsEditing } = props;
  const { t } = useTranslation();
  return (
    <section
      key={contact['id-resource']}
      aria-label={t('contact')}
      style={{ position: 'relative', padding: '0 1.5rem 1rem' }}
    >
      {!isEditing && (
        <div style={{ position: 'absolute', top: '0.5rem', right: '0.5rem' }}>
          <ContactActionsMenu
            contact={contact}
            edit={() => setIsEditing(true)}
            onRemoved={props.onRemoved}
            deleteText={t('delete')}
          />
        </div>
      )}
      <ContactDetails
        contact={contact}
        isEditing={isEditing}
        stopEditing={() => setIsEditing(false)}
        renderCustomer={(customer) => <CustomerSummaryCard key={customer['cmr-uid']} customer={customer} hideMapBtn />}
        hideCustomers={props.hideCustomers}
        showLevel
      />
    </section>
  );
}

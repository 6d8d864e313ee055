import { useTranslation } from 'react-i18next';
import { useLocation, useParams } from 'react-router';
import { nameAndCode } from '../../../core/customers/customerDisplay';
import { onlyRecord } from '../../../core/lists/recordLists';
import type { CustomerRecord } from '../../../core/records/customer';
import { useAppSelector } from '../../../core/store/appStore';
import { useSelectedShelfUid } from '../../../core/store/selectedShelf';
import { Screen } from '../../../shell/screen/Screen';
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import { recordTitle } from '../../../shell/top-bar/titleLooks';
import { contactsLogo } from '../detail/ContactDetailScreen';
import { ContactCreationForm } from './ContactCreationForm';

/** The screen for a new contact. Once saved, goes back to the customer's screen. */
export function ContactCreationPage() {
  const { t } = useTranslation();
  const { cmr_uid: cmrUid = '' } = useParams();
  const moveOn = useMoveOn();
  return (
    <Screen
      title={t('contact-creation')}
      subtitle={useOpeningCustomer()}
      logo={contactsLogo}
      areasSizes={['0', '100%', '0']}
      {...recordTitle}
      hideBackButton
      hideBottomMenu
      hideSettings
      style={{ paddingTop: '1rem' }}
    >
      <ContactCreationForm title={t('information')} cmrUid={cmrUid} end={() => moveOn()} fixedActions />
    </Screen>
  );
}

/**
 * Name and code of the customer from whose sheet this screen was opened; empty when he is not on the selected shelf.
 */
function useOpeningCustomer(): string {
  const { t } = useTranslation();
  const { pathname } = useLocation();
  const slfUid = useSelectedShelfUid();
  const opener = useAppSelector((state) => state.breadcrumbs.findLast((entry) => entry.path !== pathname));
  if (opener?.title !== t('client') || slfUid === undefined) return '';
  const customer = onlyRecord<CustomerRecord>(opener.customerList);
  return customer?.['mtl-cmr-shelf']?.includes(slfUid) ? nameAndCode(customer) : '';
}

import MailIcon from '@mui/icons-material/MailOutlined';
import PhoneIcon from '@mui/icons-material/PhoneOutlined';
import { useTranslation } from 'react-i18next';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { filledChannel, mailLink, phoneLink } from '../../core/customers/customerDisplay';
import { openInOtherApp } from '../../core/page/leaveQuestion';
import { AddToListSheet } from '../bags/adding/AddToList';
import { useAddToList } from '../bags/adding/useAddToList';
import type { CustomerSheet } from '../sheet/useCustomerSheet';

/** The menu to call the customer, write to him, or add him to a list. */
export function CompactSheetMenu({ sheet: { customer } }: { sheet: CustomerSheet }) {
  const { t } = useTranslation();
  const adding = useAddToList(customer);
  const phone = filledChannel(customer?.phone);
  const email = filledChannel(customer?.email);
  const call = () => openInOtherApp(phoneLink(phone));
  const write = () => openInOtherApp(mailLink(email));
  return (
    <>
      <MoreActionsButton isDrawer testId="show-more">
        {(run) => (
          <>
            <MenuEntry icon={<PhoneIcon />} text={t('call')} disabled={!phone} onClick={run(call)} $divider />
            <MenuEntry icon={<MailIcon />} text={t('email')} disabled={!email} onClick={run(write)} $divider />
            <MenuEntry {...adding.entry} onClick={run(adding.open)} />
          </>
        )}
      </MoreActionsButton>
      <AddToListSheet {...adding.dialog} />
    </>
  );
}

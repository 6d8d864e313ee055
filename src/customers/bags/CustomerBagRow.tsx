import { useTranslation } from 'react-i18next';
import { oneLine } from '../../controls/oneLine';
import { PrivateListLink, PrivateListMenu } from '../../controls/private-lists/PrivateListsPanel';
import { formatLongDate } from '../../core/values/dates';
import { type CustomerBagRecord, customerBagCustomerCount, customerBagDate } from './customerBagRecord';
import { GridRow } from './listRows';

interface CustomerBagRowProps {
  bag: CustomerBagRecord;
  edit: () => void;
  remove: () => void;
}

/** One of the user's lists; a click anywhere opens it. */
export function CustomerBagRow({ bag, edit, remove }: CustomerBagRowProps) {
  const { t, i18n } = useTranslation();
  const date = customerBagDate(bag);
  const count = customerBagCustomerCount(bag);
  return (
    <GridRow>
      <div>
        <PrivateListLink to={`/customer-bag/${bag['id-resource']}`}>{bag.name}</PrivateListLink>
        {bag.note && <div style={oneLine}>{bag.note}</div>}
      </div>
      <span>{date && formatLongDate(date, i18n.language, true)}</span>
      <span>{count !== undefined && t('customers-count', { count })}</span>
      <PrivateListMenu name={bag.name} edit={edit} remove={remove} />
    </GridRow>
  );
}

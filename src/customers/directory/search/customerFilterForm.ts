import type { FormElement } from '../../../controls/forms/formValues';
import { translator } from '../../../core/translator';
import { keysOf } from '../../../core/values/objects';
import type { CustomerBagRecord } from '../../bags/customerBagRecord';
import type { CustomerFilter, CustomerFilterKey } from './customerQuery';

const labelKeys: Record<CustomerFilterKey, string> = {
  name: 'name',
  code: 'client-code',
  'cmrch-name': 'banner',
  zip: 'zip-code',
  city: 'city',
  customerBag: 'my-lists',
};

/** What a filter is called on the screen; empty for an unknown one. */
export function customerFilterLabel(key: string): string {
  const labelKey = labelKeys[key as CustomerFilterKey];
  return labelKey ? translator.t(labelKey) : '';
}

/** The fields by which customers are filtered, with the user's own lists to choose from. */
export function customerSearchFormElements(filter: CustomerFilter, bags: CustomerBagRecord[]): FormElement[] {
  const options = [
    { label: translator.t('no-selection'), value: null },
    ...bags.map((bag) => ({ label: bag.name, value: bag['id-resource'] })),
  ];
  return keysOf(labelKeys).map((accessor) => ({
    accessor,
    inputType: accessor === 'customerBag' ? 'select' : 'text',
    label: customerFilterLabel(accessor),
    value: filter[accessor],
    ...(accessor === 'customerBag' && { options }),
  }));
}

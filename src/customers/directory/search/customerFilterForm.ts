import type { FormElement } from '../../../controls/forms/formValues';
import { translator } from '../../../core/translator';
import { keysOf } from '../../../core/values/objects';
import type { CustomerBags } from '../../bags/useCustomerBags';
import { type CustomerFilter, type CustomerFilterKey, customerFilters } from './customerQuery';

/** The label of a filter; empty for an unknown one. */
export function customerFilterLabel(key: string): string {
  const labelKey = customerFilters[key as CustomerFilterKey];
  return labelKey ? translator.t(labelKey) : '';
}

/** The fields of the form that filters customers, with the user's own lists as options. */
export function customerSearchFormElements(filter: CustomerFilter, { bags, failure }: CustomerBags): FormElement[] {
  const whyNone = bags.length === 0 ? failure?.message : undefined;
  const options = [
    { label: whyNone ?? translator.t('no-selection'), value: null },
    ...bags.map((bag) => ({ label: bag.name, value: bag['id-resource'] })),
  ];
  return keysOf(customerFilters).map((accessor) => ({
    accessor,
    inputType: accessor === 'customerBag' ? 'select' : 'text',
    label: customerFilterLabel(accessor),
    value: filter[accessor],
    ...(accessor === 'customerBag' && { options }),
  }));
}

import { sampleCategories } from '../../sample/customers/categories';
import type { Resource } from '../resource';

const FLAGS = ['declared', 'real'];

/** The strata that a shop may belong to, for each product family: the one it declares, and the one observed. */
export const customerCategories: Resource = {
  name: 'customer-category',
  key: ['cmr-uid', 'slf-uid', 'prdfa-dtb-id', 'prdfa-uid', 'cca-uid'],
  sample: (records) => sampleCategories(records.all('customer'), records.all('product-family')),
  keep: (sent, { records }, before) => {
    // A family has one declared and one observed stratum: the new one takes over from the former.
    for (const flag of FLAGS.filter((flag) => before && sent[flag] === true)) {
      for (const other of records.all('customer-category')) {
        const isSameFamily = ['cmr-uid', 'slf-uid', 'prdfa-uid'].every((member) => other[member] === before?.[member]);
        if (isSameFamily) other[flag] = false;
      }
    }
    return sent;
  },
};

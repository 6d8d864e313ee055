import type { Fields, Records } from '../../records';
import type { Resource } from '../resource';

const allLevels = { 1: { show: true }, 2: { show: true }, 3: { show: true, canEdit: true } };

/** The section "order" of the configuration. It is a record because the server acts on it too, and tests change it. */
export const orderOptions: Resource = {
  name: 'order-options',
  key: ['uid'],
  isInner: true,
  sample: () => [
    { uid: 1, section: { discounts: allLevels, free: allLevels, showDeliveryCosts: true, useCmrChannel: true } },
  ],
};

export const orderSection = (records: Records) => records.find('order-options', 1)?.section as Fields;

import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { activityKind } from '../../customers/activities/activityKind';
import { readCustomerOperations } from './customerOperations';
import type { MarketingOperationRecord } from './marketingRecords';
import { isOperationInPeriod } from './operationWindows';

/** The promotions that a customer can join now, and his agreements on them. */
export const discountsActivity = activityKind<MarketingOperationRecord>({
  kind: ResourceKind.Discount,
  texts: {
    title: 'discounts',
    caption: 'discount-caption',
    visitCaption: 'discount-caption-visit',
    page: 'discount-list',
  },
  isOn: (config) => config['marketing-operation'].showModule,
  listName: 'mkoList',
  read: ({ cmrUid }) => readCustomerOperations(cmrUid),
  readWhen: 'first-display',
  isInPeriod: isOperationInPeriod,
  Cards: lazyComponent(async () => (await import('./list/MarketingOperationList')).MarketingOperationList),
});

import { withoutRecord } from '../../core/lists/recordLists';
import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import type { OrderRecord } from '../editing/orderRecord';
import { OrderList } from './OrderList';

/** The orders among a customer's other activities. */
export const OrderCards = ({ records, displayCount, changeList }: ActivityCardsProps<OrderRecord>) => (
  <OrderList
    orderList={records.slice(0, displayCount)}
    deleteOrderHandler={(id) => changeList((list) => withoutRecord(list, { 'id-resource': id }))}
  />
);

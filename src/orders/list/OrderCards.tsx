import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import type { OrderRecord } from '../editing/orderRecord';
import { OrderCardTablet } from './OrderCardTablet';
import { OrderList } from './OrderList';

type CardsProps = ActivityCardsProps<OrderRecord>;

/** The cards of a customer's orders, on the screens that show his activities. */
export const OrderCards = ({ records, displayCount, host }: CardsProps) => (
  <OrderList
    orderList={records.slice(0, displayCount)}
    isOnVisit={host.visit !== undefined && displayCount !== undefined}
  />
);

/** The cards of a customer's orders in a section of the compact screens. */
export function CompactOrderCards(props: CardsProps) {
  const shown = props.records.slice(0, props.displayCount);
  return shown.map((order) => (
    <OrderCardTablet key={order['id-resource']} order={order} divider={order !== shown.at(-1)} />
  ));
}

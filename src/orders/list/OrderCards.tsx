import { withoutRecord } from '../../core/lists/recordLists';
import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import type { OrderRecord } from '../editing/orderRecord';
import { OrderCardTablet } from './OrderCardTablet';
import { OrderList } from './OrderList';

type CardsProps = ActivityCardsProps<OrderRecord>;

const remove = ({ changeList }: CardsProps, id: string) =>
  changeList((list) => withoutRecord(list, { 'id-resource': id }));

/** The orders among a customer's other activities. */
export const OrderCards = (props: CardsProps) => (
  <OrderList orderList={props.records.slice(0, props.displayCount)} deleteOrderHandler={(id) => remove(props, id)} />
);

/** In a section of the compact screens. */
export function CompactOrderCards(props: CardsProps) {
  const shown = props.records.slice(0, props.displayCount);
  return shown.map((order) => (
    <OrderCardTablet
      key={order['id-resource']}
      order={order}
      divider={order !== shown.at(-1)}
      deleteOrderHandler={() => remove(props, order['id-resource'])}
    />
  ));
}

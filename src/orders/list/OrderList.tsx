import { CardRows } from '../../controls/cards/CardRows';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import type { OrderRecord } from '../editing/orderRecord';
import { OrderCard } from './OrderCard';

interface OrderListProps {
  orderList: OrderRecord[];
  isHomePage?: boolean;
  /** The first has a line under it, also when it is the only one. */
  isOnVisit?: boolean;
}

export function OrderList({ orderList, isHomePage, isOnVisit }: OrderListProps) {
  if (orderList.length === 0) return <EmptyState icone={ResourceKind.Order} />;
  return (
    <CardRows records={orderList}>
      {(order, index) => (
        <OrderCard
          key={order['id-resource']}
          order={order}
          modeList
          isHomePage={isHomePage}
          $divider={index < orderList.length - 1 || (isOnVisit && index === 0)}
        />
      )}
    </CardRows>
  );
}

import { CardRows } from '../../controls/cards/CardRows';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import type { OrderRecord } from '../editing/orderRecord';
import { OrderCard } from './OrderCard';

interface OrderListProps {
  orderList: OrderRecord[];
  loading?: boolean;
  /** Gets the `id-resource` once the order is gone; the lists of earlier screens have lost it by then. */
  deleteOrderHandler?: (idResource: string) => void;
  isHomePage?: boolean;
}

export function OrderList({ orderList, loading, deleteOrderHandler, isHomePage }: OrderListProps) {
  if (loading) return <ListSkeleton count={10} />;
  if (orderList.length === 0) return <EmptyState icone={ResourceKind.Order} />;
  return (
    <CardRows records={orderList}>
      {(order, index) => (
        <OrderCard
          key={order['id-resource']}
          order={order}
          modeList
          isHomePage={isHomePage}
          $divider={index < orderList.length - 1}
          deleteOrderHandler={() => deleteOrderHandler?.(order['id-resource'])}
        />
      )}
    </CardRows>
  );
}

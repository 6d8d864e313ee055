import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { Pagination } from '../../controls/lists/Pagination';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import type { ListResult } from '../../core/lists/recordLists';
import { useRecordList, useStepBack } from '../../core/lists/useRecordList';
import { Screen } from '../../shell/screen/Screen';
import type { OrderRecord } from '../editing/orderRecord';
import { OrderCardTablet } from './OrderCardTablet';
import { fetchOrders } from './orderListRequests';

const ordersPerPage = 25;

/** Orders with the page that they are from: after a failed change of page it is not the one that was asked for. */
type OrderPage = ListResult<OrderRecord> & { page?: number };

const fetchOrderPage = async ({ page }: { page: number }): Promise<OrderPage> => ({
  ...(await fetchOrders({ page, count: ordersPerPage })),
  page,
});

/** The screen with all orders that the user may see. */
export function OrdersScreen() {
  const { t } = useTranslation();
  const orders = useRecordList<OrderRecord>(fetchOrderPage, undefined, 'orderList');
  const { loaded, isLoading, failure } = orders;
  useStepBack(orders, orders.showPage);
  const orderList: OrderPage = orders.list;
  const entry = useMemo(() => ({ loaded, orderList }), [loaded, orderList]);

  return (
    <Screen
      title={t('orders')}
      onFirstLoad={orders.load}
      breadcrumbsState={entry}
      restoreFromBreadcrumb={(left) => {
        const list = left.orderList;
        orders.restore({ list, page: list.page ?? 0, filter: undefined });
      }}
    >
      {failure && <LoadFailure failure={failure} retry={orders.load} />}
      {loaded && orderList.resource.length === 0 && <EmptyState icone={ResourceKind.Order} />}
      {isLoading ? (
        <ListSkeleton count={10} />
      ) : (
        orderList.resource.map((order) => <OrderCardTablet key={order['id-resource']} order={order} divider />)
      )}
      <Pagination
        curPage={isLoading ? orders.page : (orderList.page ?? 0)}
        totalPageNb={Math.ceil(orderList.xTotalCount / ordersPerPage)}
        handlePageChange={orders.showPage}
      />
    </Screen>
  );
}

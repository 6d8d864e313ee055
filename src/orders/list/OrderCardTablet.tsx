import { styled } from '@mui/material/styles';
import { StatusStripeCard } from '../../controls/cards/StatusStripeCard';
import { DatedLine } from '../../controls/DatedLine';
import { formatCurrency } from '../../core/values/amounts';
import { OrderStatusPill, useOrderStatusColor } from '../OrderStatusPill';
import { OrderMenu } from './OrderMenu';
import { ModelName, OrderAuthor, type OrderCardProps, OrderCodeLink } from './orderCardPieces';

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', marginTop: '0.25rem' });

/** The narrow card of an order, for compact lists and form fields. */
export function OrderCardTablet(props: OrderCardProps & { divider?: boolean }) {
  const { order, noClick, noAction, divider } = props;
  const color = useOrderStatusColor(order.status);
  return (
    <StatusStripeCard $statusColor={color} $divider={divider} $padding="0.5rem 0.25rem">
      <Row style={{ margin: 0 }}>
        <div style={{ flex: 1, minWidth: 0 }}>
          <div style={{ fontSize: '1.125rem' }}>
            <OrderCodeLink order={order} noClick={noClick} />
          </div>
          <ModelName order={order} />
        </div>
        {!noAction && <OrderMenu order={order} isCompact />}
      </Row>
      <Row style={{ fontSize: '0.875rem', color: 'var(--text-secondary)' }}>
        <OrderAuthor order={order} />
        <DatedLine text="order-date" day={order.date} />
      </Row>
      <Row>
        <OrderStatusPill status={order.status} />
        <strong style={{ margin: '0 0.5rem 0 auto', whiteSpace: 'nowrap' }}>{formatCurrency(order.price ?? 0)}</strong>
      </Row>
    </StatusStripeCard>
  );
}

import { CardLink, cardName } from '../../controls/cards/CardLink';
import { InitialsAvatar } from '../../controls/InitialsAvatar';
import { oneLine } from '../../controls/oneLine';
import type { UserDataRecord } from '../../core/records/user';
import { findByRel } from '../../core/server/envelope';
import { pathPart } from '../../core/server/urls';
import { useAppSelector } from '../../core/store/appStore';
import { fullName } from '../../core/values/people';
import { orderModelName } from '../editing/orderHistory';
import { type OrderRecord, orderCode } from '../editing/orderRecord';
import { hasOrderScreen } from '../hasOrderScreen';

/** The props that both order cards share. */
export interface OrderCardProps {
  order: OrderRecord;
  /** True for a card that does not open its order. */
  noClick?: boolean;
  /** True for a card without a menu. */
  noAction?: boolean;
}

/** The order's code. Where the app has a screen for orders, a link that covers the whole card. */
export function OrderCodeLink({ order, noClick }: OrderCardProps) {
  const hasScreen = useAppSelector(({ user }) => hasOrderScreen(user.config));
  if (noClick || !hasScreen) return <span style={cardName}>{orderCode(order)}</span>;
  return <CardLink to={`/order/${pathPart(order['id-resource'])}`}>{orderCode(order)}</CardLink>;
}

export const ModelName = ({ order }: OrderCardProps) => (
  <div style={{ ...oneLine, fontSize: '0.875rem' }}>{order['orfmd-name'] || orderModelName(order)}</div>
);

export function OrderAuthor({ order, showName }: { order: OrderRecord; showName?: boolean }) {
  const author = findByRel<UserDataRecord>(order, 'user-data');
  if (!author?.['usr-uid']) return null;
  return <InitialsAvatar numberId={order['usr-uid']} name={fullName(author)} showName={showName} />;
}

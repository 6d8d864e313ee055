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

/** What both cards take. */
export interface OrderCardProps {
  order: OrderRecord;
  /** A press does not open the order. */
  noClick?: boolean;
  /** Without its menu. */
  noAction?: boolean;
}

/** Names the card, and lets a press anywhere on it open the order where there is a screen for that. */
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

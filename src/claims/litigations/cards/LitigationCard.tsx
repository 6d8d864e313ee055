import { StatusStripeCard } from '../../../controls/cards/StatusStripeCard';
import {
  CardCreator,
  CardHead,
  type LitigationCardProps,
  LitigationStatusPill,
  StatusDateLine,
  smallPrint,
  useStatusColor,
} from './cardPieces';

/** The card of a claim on the compact screens. */
export function LitigationCard(props: LitigationCardProps & { padding?: string; marginTop?: string }) {
  const { litigation, cmrUid, $divider, padding = '0.5rem 0.25rem', marginTop } = props;
  const color = useStatusColor(litigation);
  if (!litigation) return null;
  return (
    <StatusStripeCard $statusColor={color} $divider={$divider} $padding={padding} style={{ marginTop }}>
      <CardHead litigation={litigation} cmrUid={cmrUid} />
      <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', margin: '0.25rem 0', ...smallPrint }}>
        <CardCreator litigation={litigation} />
        <StatusDateLine litigation={litigation} ongoing={{ text: 'open-since', day: litigation['lit-start-date'] }} />
      </div>
      <div>
        <LitigationStatusPill litigation={litigation} />
      </div>
    </StatusStripeCard>
  );
}

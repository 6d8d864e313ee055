import { styled } from '@mui/material/styles';
import { CardFrame } from '../../../controls/cards/CardFrame';
import { DatedLine } from '../../../controls/DatedLine';
import { oneLine } from '../../../controls/oneLine';
import { fetchCustomer } from '../../../core/customers/customers';
import { useRead } from '../../../core/reading/useRead';
import {
  CardCreator,
  CardHead,
  type LitigationCardProps,
  LitigationStatusPill,
  StatusDateLine,
  smallPrint,
  useStatusColor,
} from './cardPieces';

interface SummaryCardProps extends LitigationCardProps {
  paddingSides?: boolean;
  hideUserName?: boolean;
  /** Reads the claim's customer and shows his name. */
  isHomePage?: boolean;
}

/** Lays the card out by its width: in a narrow one the dates stand under the texts. */
const LitigationSummaryCardRow = styled('div')({
  display: 'grid',
  alignItems: 'center',
  gap: '0.25rem 0.75rem',
  gridTemplate: '"texts status" "created created" "changed changed" / minmax(0, 1fr) auto',
  '@container (min-width: 26rem)': {
    gridTemplate: '"texts texts status" "created changed changed" / auto minmax(0, 1fr) auto',
  },
  '@container (min-width: 42rem)': {
    gridTemplate: '"texts created changed status" / minmax(0, 1fr) 9rem 12rem 5.5rem',
    alignItems: 'center',
  },
});

/** The card of a claim on the home screen and on all screens that are not compact. */
export function LitigationSummaryCard(props: SummaryCardProps) {
  const { litigation, cmrUid, $divider, paddingSides, hideUserName, isHomePage } = props;
  const color = useStatusColor(litigation);
  const customer = useRead(isHomePage && litigation?.['cmr-uid'], fetchCustomer).answer;
  if (!litigation) return null;
  return (
    <CardFrame $statusColor={color} $divider={$divider} $paddingSides={paddingSides}>
      <div style={{ color: 'var(--text-primary)' }}>
        {isHomePage && <div style={{ ...oneLine, fontWeight: 600 }}>{customer?.name ?? '\u00a0'}</div>}
        <div style={{ containerType: 'inline-size' }}>
          <LitigationSummaryCardRow>
            <div style={{ gridArea: 'texts' }}>
              <CardHead litigation={litigation} cmrUid={cmrUid} />
              <div style={{ ...oneLine, ...smallPrint }}>{litigation['lit-note']}</div>
            </div>
            <div style={{ gridArea: 'created', ...smallPrint }}>
              <DatedLine text="created-on" day={litigation['lit-start-date']} />
            </div>
            <div
              style={{
                gridArea: 'changed',
                display: 'flex',
                flexWrap: 'wrap',
                alignItems: 'center',
                gap: '0.25rem 0.75rem',
                ...smallPrint,
              }}
            >
              <StatusDateLine litigation={litigation} ongoing={{ text: 'updated', day: litigation['lit-upd-date'] }} />
              <CardCreator litigation={litigation} showName={!hideUserName} />
            </div>
            <div style={{ gridArea: 'status', justifySelf: 'end' }}>
              <LitigationStatusPill litigation={litigation} />
            </div>
          </LitigationSummaryCardRow>
        </div>
      </div>
    </CardFrame>
  );
}

import BuildOutlined from '@mui/icons-material/BuildOutlined';
import type { CSSProperties } from 'react';
import { DatedLine } from '../../controls/DatedLine';
import { Pill } from '../../controls/Pill';
import { useClientEnums } from '../../core/enums/enumHooks';
import { smallPrint } from '../litigations/cards/cardPieces';
import { type LitigationRecord, statusOf } from '../litigations/litigationRecord';
import { ticketStatusColor, ticketTypes } from './ticketRules';

export const TICKET_STRIPE = '#9B51E0';

/** Makes the icon of tickets or of inventory elements: they share one glyph, each on its own colour. */
export const maintenanceIcon =
  (background: string) =>
  ({ style }: { style?: CSSProperties }) => (
    <BuildOutlined style={{ boxSizing: 'border-box', flexShrink: 0, ...style, background, color: '#fff' }} />
  );

export const TicketsIcon = maintenanceIcon('var(--tickets-color)');

/** Shows a value of one of the client's own enumerations. Clients without that enumeration get no pill. */
export function ClientPill({ name, value, color }: { name: string; value: unknown; color?: string }) {
  const text = useClientEnums().lookupEnum(name, String(value));
  if (!text) return null;
  return <Pill text={text} color={color ?? 'rgb(84,110,246)'} />;
}

/** The ticket's dates of creation and last change, then its status and type. */
export const TicketState = ({ ticket }: { ticket: LitigationRecord }) => (
  <>
    <div style={smallPrint}>
      <DatedLine text="created-on" day={ticket['lit-start-date']} />
      <DatedLine text="updated" day={ticket['lit-upd-date']} />
    </div>
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: '0.25rem', marginTop: '0.25rem' }}>
      <ClientPill
        name="LitStatus"
        value={statusOf(ticket)}
        color={ticketStatusColor(statusOf(ticket)) || 'var(--info)'}
      />
      <ClientPill name={ticketTypes(ticket)} value={ticket['lit-type']} />
    </div>
  </>
);

import { CardRows } from '../../controls/cards/CardRows';
import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { InvoiceCard, InvoiceCardWide, InvoiceHomeCard } from './InvoiceCards';
import type { InvoiceRecord } from './invoiceRecord';

/** A customer's invoices: the first few on an overview, wide rows on the full page. */
export function InvoiceList({ records, displayCount, host }: ActivityCardsProps<InvoiceRecord>) {
  const OverviewCard = host.isCompact ? InvoiceCard : InvoiceHomeCard;
  const Card = displayCount === undefined ? InvoiceCardWide : OverviewCard;
  const shown = records.slice(0, displayCount);
  return (
    <div style={{ background: '#fff' }}>
      <CardRows records={shown}>
        {(invoice, place) => (
          <div key={invoice['inv-code']} data-testid={`invoices-list-${place}`}>
            <Card invoice={invoice} $divider={invoice !== shown.at(-1)} />
          </div>
        )}
      </CardRows>
    </div>
  );
}

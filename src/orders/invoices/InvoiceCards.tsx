import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { InfoLine } from '../../controls/InfoLine';
import { tintWhenLinked } from '../../controls/lists/underMouse';
import { AttachedOrder } from './AttachedOrder';
import { InvoiceAmounts, InvoiceCode, InvoiceDates, InvoiceKindChip, InvoicePdfMenu } from './InvoiceCardPieces';
import type { InvoiceRecord } from './invoiceRecord';

interface InvoiceCardProps {
  invoice: InvoiceRecord;
  /** True for a card that does not open its invoice. */
  noClick?: boolean;
  $divider?: boolean;
}

/** The card's frame. Its contents are laid out by the card's width, not by the screen's. */
const Frame = styled('article')<{ $divider?: boolean }>(({ $divider }) => ({
  position: 'relative',
  containerType: 'inline-size',
  boxSizing: 'border-box',
  width: '100%',
  padding: '0.5rem',
  borderBottom: $divider ? '1px solid var(--btn-border-color)' : undefined,
  fontSize: '0.875rem',
  textAlign: 'start',
  color: 'var(--text-secondary)',
  ...tintWhenLinked,
}));

/**
 * The frame's HTML tag. In a picker the card is the text of a button, which an `article` would leave without a name.
 */
const frameTag = (noClick?: boolean) => (noClick ? 'div' : 'article');

const Line = styled('div')({ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '0.5rem' });

/** The compact card, which other screens also show by itself. */
export function InvoiceCard({ invoice, noClick, noAction, $divider }: InvoiceCardProps & { noAction?: boolean }) {
  return (
    <Frame as={frameTag(noClick)} $divider={$divider}>
      <Line style={{ marginBottom: '0.25rem' }}>
        <div style={{ flex: 1, minWidth: 0 }}>
          <InvoiceCode invoice={invoice} noClick={noClick} />
        </div>
        <InvoiceKindChip invoice={invoice} />
        {!noAction && <InvoicePdfMenu invoice={invoice} isDrawer />}
      </Line>
      <Line>
        <InvoiceDates invoice={invoice} />
        <InvoiceAmounts invoice={invoice} />
      </Line>
    </Frame>
  );
}

const narrowGrid = {
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) auto',
  alignItems: 'center',
  gap: '0.25rem 0.75rem',
};

const HomeGrid = styled('div')({
  ...narrowGrid,
  gridTemplateAreas: '"code kind" "order order" "dates amounts"',
  '@container (min-width: 32rem)': {
    gridTemplateColumns: 'minmax(0, 55fr) 30fr minmax(max-content, 15fr)',
    gridTemplateAreas: '"code amounts kind" "order amounts kind" "dates amounts kind"',
  },
});

const WideGrid = styled('div')({
  ...narrowGrid,
  gridTemplateAreas: '"code kind" "order order" "dates amounts" "customers customers"',
  '@container (min-width: 40rem)': {
    gridTemplateColumns: 'minmax(0, 40fr) minmax(0, 30fr) minmax(8rem, 20fr) minmax(6rem, 10fr)',
    gridTemplateAreas: '"code customers amounts kind" "order customers amounts kind" "dates customers amounts kind"',
  },
});

const Customers = styled('div')({
  gridArea: 'customers',
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(min(9rem, 100%), 1fr))',
  gap: '0.25rem 0.75rem',
  '@container (min-width: 40rem)': { gridTemplateColumns: 'minmax(0, 1fr)' },
});

const kindCell = { gridArea: 'kind', justifyContent: 'flex-end', gap: 0 };

function MainCells({ invoice, noClick, isIconLast }: InvoiceCardProps & { isIconLast?: boolean }) {
  const { t } = useTranslation();
  return (
    <>
      <div style={{ gridArea: 'code' }}>
        <InvoiceCode invoice={invoice} noClick={noClick} />
      </div>
      <div style={{ gridArea: 'order' }}>
        <AttachedOrder invoice={invoice} prefix={`${t('attached-order')} `} isIconLast={isIconLast} noClick={noClick} />
      </div>
      <div style={{ gridArea: 'dates' }}>
        <InvoiceDates invoice={invoice} />
      </div>
      <div style={{ gridArea: 'amounts' }}>
        <InvoiceAmounts invoice={invoice} />
      </div>
    </>
  );
}

/** The card on the overview of a customer or a visit. */
export const InvoiceHomeCard = ({ invoice, $divider }: Omit<InvoiceCardProps, 'noClick'>) => (
  <Frame $divider={$divider}>
    <HomeGrid>
      <MainCells invoice={invoice} isIconLast />
      <Line style={kindCell}>
        <InvoiceKindChip invoice={invoice} />
        <InvoicePdfMenu invoice={invoice} />
      </Line>
    </HomeGrid>
  </Frame>
);

/** A row of the invoice list, with the billed and the delivered customer. */
export function InvoiceCardWide({ invoice, noClick, $divider }: InvoiceCardProps) {
  const { t } = useTranslation();
  return (
    <Frame as={frameTag(noClick)} $divider={$divider}>
      <WideGrid>
        <MainCells invoice={invoice} noClick={noClick} />
        <Customers>
          <InfoLine label={t('billed-customer')} value={invoice.customer?.name ?? '.'} />
          <InfoLine label={t('delivered-customer')} value={invoice['cmr-delivered']?.name ?? '.'} />
        </Customers>
        <Line style={kindCell}>
          <InvoiceKindChip invoice={invoice} />
        </Line>
      </WideGrid>
    </Frame>
  );
}

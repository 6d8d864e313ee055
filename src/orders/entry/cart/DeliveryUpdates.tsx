import DeliveryIcon from '@mui/icons-material/LocalShippingOutlined';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { shallowEqual } from 'react-redux';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { formatDayMonthYear } from '../../../core/values/dates';
import { lineFreeQty } from '../../editing/orderAmounts';
import type { OrderLineRecord } from '../../editing/orderRecord';
import { useOrderState } from '../../editing/orderSlice';
import { subOrderLinesOf } from '../../editing/orderState';
import { ProductThumbnail } from '../selection/ProductThumbnail';
import { useSelectedDelivery } from '../state/useOrderEntry';
import { DeliveryDateTabs } from './DeliveryDateTabs';

/** The four figures of a line. `sum` and `column` are the text keys over the figure's sum and over its column. */
const figures = [
  { sum: 'qty-ordered', column: 'ordered', of: (line) => (line['ordered-qty'] ?? 0) + lineFreeQty(line) },
  { sum: 'qty-delivered', column: 'delivered', of: (line) => line['delivered-qty'] ?? 0 },
  { sum: 'qty-waiting', column: 'waiting', of: (line) => line['waiting-qty'] ?? 0 },
  { sum: 'qty-canceled', column: 'aband', of: (line) => line['aband-qty'] ?? 0 },
] satisfies { sum: string; column: string; of: (line: OrderLineRecord) => number }[];

/** Whether any figure of the line's delivery is known: the server sends null for an unknown one. */
const isFollowed = (line: OrderLineRecord) =>
  [line['delivered-qty'], line['waiting-qty'], line['aband-qty']].some((quantity) => quantity !== null);

const Block = styled('section')({
  padding: '0.75rem',
  borderRadius: 8,
  background: '#fff',
  '& h2': { display: 'flex', alignItems: 'center', gap: '0.5rem', margin: '0 0 0.75rem', fontSize: '1rem' },
});

const Sums = styled('dl')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(8rem, 1fr))',
  gap: '0.5rem',
  margin: 0,
  '& dt': { fontSize: '0.8125rem', color: 'var(--text-tertiary)' },
  '& dd': { margin: 0, fontSize: '1.5rem', fontWeight: 700 },
});

const Table = styled('table')(({ theme }) => ({
  width: '100%',
  borderCollapse: 'collapse',
  fontSize: '0.875rem',
  '& th': { position: 'sticky', top: 0, zIndex: 1, fontSize: '0.75rem', background: '#fff' },
  '& th, & td': { padding: '0.25rem 0.5rem', textAlign: 'end' },
  '& th:first-of-type, & td:first-of-type': { minWidth: '12rem', textAlign: 'start' },
  '& tbody tr:nth-of-type(odd)': { background: 'var(--background-color)' },
  // Five columns do not fit a phone: the product stands above its four figures.
  [theme.breakpoints.down('sm')]: {
    '&, & thead, & tbody': { display: 'block' },
    '& thead': { position: 'sticky', top: 0, zIndex: 1, background: '#fff' },
    '& tr': { display: 'grid', gridTemplateColumns: 'repeat(4, minmax(0, 1fr))' },
    '& th, & td': { padding: '0.25rem 0', textAlign: 'center' },
    '& th': { position: 'static', fontSize: '0.6875rem' },
    '& th:first-of-type, & td:first-of-type': { gridColumn: '1 / -1' },
  },
}));

/** How many cases of the selected delivery were ordered, have arrived, are to come or were cancelled. */
export function DeliveryUpdates() {
  const { t } = useTranslation();
  const { selectedSubOrderId, selectedDate } = useSelectedDelivery();
  const lines = useOrderState(
    ({ subOrders, subOrderLines }) => subOrderLinesOf(subOrders[selectedSubOrderId], subOrderLines),
    shallowEqual,
  );
  return (
    <>
      <DeliveryDateTabs />
      {lines.some(isFollowed) ? (
        <>
          <Block style={{ maxWidth: '45rem' }}>
            <h2>
              <DeliveryIcon />
              {t('delivery-of', { date: formatDayMonthYear(selectedDate) })}
            </h2>
            <Sums>
              {figures.map(({ sum, of }) => (
                <div key={sum}>
                  <dt>{t(sum)}</dt>
                  <dd>{lines.reduce((total, line) => total + of(line), 0)}</dd>
                </div>
              ))}
            </Sums>
          </Block>
          <Block>
            <h2>{t('quantity')}</h2>
            <DeliveryStatusTable orderLineArray={lines} />
          </Block>
        </>
      ) : (
        <EmptyState icone={ResourceKind.Delivery} />
      )}
    </>
  );
}

function DeliveryStatusTable({ orderLineArray }: { orderLineArray: OrderLineRecord[] }) {
  const { t } = useTranslation();
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard must be able to scroll it
    <section tabIndex={0} aria-label={t('quantity')} style={{ maxHeight: '55vh', overflow: 'auto' }}>
      <Table>
        <thead>
          <tr>
            <th>{t('product')}</th>
            {figures.map(({ column }) => (
              <th key={column}>{t(column)}</th>
            ))}
          </tr>
        </thead>
        <tbody>
          {orderLineArray.map((line) => (
            <tr key={line['orfln-id']}>
              <td>
                <ProductThumbnail prdCase={line.sku ?? line} />
              </td>
              {figures.map(({ column, of }) => (
                <td key={column}>
                  <b>{of(line)}</b>
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </Table>
    </section>
  );
}

import { styled } from '@mui/material/styles';
import { useDeferredValue } from 'react';
import { useTranslation } from 'react-i18next';
import { PaperCard } from '../../../controls/cards/CardFrame';
import type { CustomerRecord } from '../../../core/records/customer';
import { upTo } from '../../../core/values/objects';
import { CustomerCardSkeleton } from '../../cards/CustomerCardSkeleton';
import { CustomerListCard } from './CustomerListCard';
import { CustomerScoreRow, CustomerScoreTableHeader } from './CustomerScoreRow';
import { SelectionCheckbox } from './SelectionCheckbox';

interface CustomerListGridProps {
  loading: boolean;
  cmrList: CustomerRecord[];
  /** Called with the customer's code when the user opens him. */
  lastEightVisited: (code: string | undefined) => void;
  /** Shows a table of perfect-store figures in place of the cards. */
  isPS: boolean;
  /** The `cmr-uid` of each selected customer, as text. */
  selected: string[];
  handleSelect: (cmrUid: string) => void;
  handleSelectAllClick: (isSelected: boolean) => void;
}

export const customerListTopId = 'cutomer-list-scroll-top';

const Head = styled('div')({
  position: 'sticky',
  top: 0,
  zIndex: 3,
  background: '#fff',
  // Set on the children, because the head of the table may be wider than the screen.
  '& > *': { borderBottom: '1px solid var(--divider)' },
});

/** Created once, so that they do not re-render while the customers load. */
const placeholders = upTo(24).map((place) => (
  <PaperCard key={place} style={{ padding: '0.5rem 1rem' }}>
    <CustomerCardSkeleton />
  </PaperCard>
));

/** The minimum height of a card with its margins, in pixels. */
const CARD_HEIGHT = 96;

/** A list of customers in which several can be selected. */
export function CustomerListGrid(props: CustomerListGridProps) {
  const { loading, cmrList, isPS, selected, lastEightVisited } = props;
  const { t } = useTranslation();
  const isSelected = (customer: CustomerRecord) =>
    customer['cmr-uid'] !== undefined && selected.includes(String(customer['cmr-uid']));
  const selectedHere = cmrList.filter(isSelected).length;
  const isAllSelected = !loading && cmrList.length > 0 && selectedHere === cmrList.length;

  const selectAll = (
    <SelectionCheckbox
      label={t('select-all')}
      checked={isAllSelected}
      indeterminate={selectedHere > 0 && selectedHere < cmrList.length}
      disabled={loading}
      changed={props.handleSelectAllClick}
    />
  );
  const CustomerEntry = isPS ? CustomerScoreRow : CustomerListCard;
  // Replaces the placeholders by the customers in sight first. The others follow at once.
  const drawn = useDeferredValue(loading) ? cmrList.slice(0, Math.ceil(window.innerHeight / CARD_HEIGHT)) : cmrList;
  // Defers the placeholders: on a slow processor the answer comes before them, and need not wait for them.
  const standIns = useDeferredValue(placeholders, []);

  return (
    <div id={customerListTopId} role={isPS ? 'table' : undefined}>
      <Head>
        {isPS ? (
          <CustomerScoreTableHeader customCheckBox={selectAll} />
        ) : (
          <div style={{ paddingLeft: '0.5rem' }}>{selectAll}</div>
        )}
      </Head>
      {loading
        ? standIns
        : drawn.map((customer, place) => (
            <div key={customer['cmr-uid']} style={{ background: '#fff' }}>
              <CustomerEntry
                customer={customer}
                $divider={place < cmrList.length - 1}
                $paddingSides
                hideMapBtn
                isItemSelected={isSelected(customer)}
                handleSelect={props.handleSelect}
                onOpen={lastEightVisited}
              />
            </div>
          ))}
    </div>
  );
}

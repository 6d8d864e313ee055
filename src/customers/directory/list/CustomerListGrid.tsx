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
  /** Receives the code of the customer that the user opens. */
  lastEightVisited: (code: string | undefined) => void;
  /** A table of perfect-store figures in place of the cards. */
  isPS: boolean;
  /** `cmr-uid` of the chosen customers, as texts. */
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
  // The table's head may be wider than the screen.
  '& > *': { borderBottom: '1px solid var(--divider)' },
});

/** Made once, so that they are not drawn again while the customers are awaited. */
const placeholders = upTo(24).map((place) => (
  <PaperCard key={place} style={{ padding: '0.5rem 1rem' }}>
    <CustomerCardSkeleton />
  </PaperCard>
));

/** A card and its margins take at least this many pixels. */
const CARD_HEIGHT = 96;

/** A list of customers, from which several can be chosen. */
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
  // Those in sight take the placeholders' place first, and the others follow at once.
  const drawn = useDeferredValue(loading) ? cmrList.slice(0, Math.ceil(window.innerHeight / CARD_HEIGHT)) : cmrList;
  // On a slow processor the answer is there before the placeholders, and need not wait for them.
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

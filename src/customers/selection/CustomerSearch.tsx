import { BottomSpacedBlock } from '../../controls/lists/ListRows';
import type { CustomerRecord } from '../../core/records/customer';
import { useCustomerBags } from '../bags/useCustomerBags';
import { CustomerSearchControls } from '../directory/search/CustomerSearchControls';
import { SearchPagination } from '../directory/search/SearchPagination';
import type { CustomerSearchState } from '../directory/search/useCustomerSearch';
import { SelectableCustomers } from './SelectableCustomers';

interface CustomerSearchProps {
  search: CustomerSearchState;
  /** The id of the element that is scrolled into view when the page changes. */
  topId: string;
  value?: CustomerRecord;
  pick: (customer: CustomerRecord) => void;
  zIndex?: number;
}

/** Search controls and results, as on the customers screen. A click on a customer calls `pick`. */
export function CustomerSearch({ search, topId, value, pick, zIndex }: CustomerSearchProps) {
  const lists = useCustomerBags();
  return (
    <>
      <BottomSpacedBlock>
        <CustomerSearchControls search={search} lists={lists} shortChips zIndex={zIndex} />
      </BottomSpacedBlock>
      <SelectableCustomers list={search} value={value} pick={pick} />
      <SearchPagination search={search} topId={topId} />
    </>
  );
}

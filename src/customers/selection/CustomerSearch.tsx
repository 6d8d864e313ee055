import { BottomSpacedBlock } from '../../controls/lists/ListRows';
import type { CustomerRecord } from '../../core/records/customer';
import { useCustomerBags } from '../bags/useCustomerBags';
import { CustomerSearchControls } from '../directory/search/CustomerSearchControls';
import { SearchPagination } from '../directory/search/SearchPagination';
import type { CustomerSearchState } from '../directory/search/useCustomerSearch';
import { SelectableCustomers } from './SelectableCustomers';

interface CustomerSearchProps {
  search: CustomerSearchState;
  /** Id of the element that a new page brings into view. */
  topId: string;
  value?: CustomerRecord;
  pick: (customer: CustomerRecord) => void;
  zIndex?: number;
}

/** Finds a customer as the customers screen does, and hands him over. */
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

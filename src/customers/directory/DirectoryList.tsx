import { CustomerResults } from './CustomerResults';
import { CustomerListGrid, customerListTopId } from './list/CustomerListGrid';
import { PlanningBar } from './PlanningBar';
import type { Directory } from './useDirectory';
import { usePlanningSelection } from './usePlanningSelection';
import { rememberVisited } from './visitedCustomers';

/** The list of the customers screen, in which the user can select customers to visit. */
export function DirectoryList({ directory }: { directory: Directory }) {
  const { search, shown, scroll, setScroll } = directory;
  const selection = usePlanningSelection();
  return (
    <CustomerResults
      {...{ search, shown, scroll, setScroll }}
      topId={customerListTopId}
      footer={<PlanningBar count={selection.selected.length} cancel={selection.clear} />}
    >
      <CustomerListGrid
        loading={shown.isLoading}
        cmrList={shown.customers}
        lastEightVisited={rememberVisited}
        isPS={directory.tab === 'perfectStore'}
        selected={selection.selected}
        handleSelect={selection.toggle}
        handleSelectAllClick={(isSelected) =>
          selection.toggleAll(
            shown.customers.map((customer) => String(customer['cmr-uid'])),
            isSelected,
          )
        }
      />
    </CustomerResults>
  );
}

import { lazyComponent } from '../../controls/lazyComponent';
import { AddVisitProvider } from '../../customers/directory/AddVisit';
import { CustomersScreen } from '../../customers/directory/CustomersScreen';

const AddVisitDialog = lazyComponent(
  async () => (await import('../../agenda/customer-visits/CustomerVisitDialogs')).AddVisitDialog,
);

/** The customers screen, with the agenda's dialog for a new visit. */
export const CustomerDirectory = () => (
  <AddVisitProvider Dialog={AddVisitDialog}>
    <CustomersScreen />
  </AddVisitProvider>
);

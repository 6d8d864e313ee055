import { BriselScreenLayout } from '../layout/BriselScreenLayout';
import { useSelectedMenuItem } from '../layout/BriselSideMenu';
import { SideMenuItem } from '../store/editorState';
import { CustomerSearchView } from './CustomerSearchView';
import { useCustomerSearch } from './useCustomerSearch';

export function BriselCustomerSearchScreen() {
  useSelectedMenuItem(SideMenuItem.Customers);
  const search = useCustomerSearch();
  return (
    <BriselScreenLayout title="Recherche client" showMenu>
      <CustomerSearchView search={search} />
    </BriselScreenLayout>
  );
}

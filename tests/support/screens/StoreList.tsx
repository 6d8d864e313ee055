import { useMemo, useState } from 'react';
import { Link } from 'react-router';
import { FormInput } from '../../../src/controls/forms/FormInput';
import { Pagination } from '../../../src/controls/lists/Pagination';
import { fetchCustomersPage } from '../../../src/core/customers/customers';
import { type SavedRecordList, useRecordList } from '../../../src/core/lists/useRecordList';
import type { CustomerRecord } from '../../../src/core/records/customer';
import { FullScreenOverlayPage } from '../../../src/shell/FullScreenOverlayPage';
import { Screen } from '../../../src/shell/screen/Screen';
import { useScrollPosition } from '../../../src/shell/screen/useScrollPosition';

const PAGE_SIZE = 24;

/** A list with a filter, pages and a scroll position. */
export function StoreList() {
  const stores = useRecordList<CustomerRecord, string>(
    ({ page, filter }) => fetchCustomersPage(PAGE_SIZE, page, '', filter, 'name'),
    '',
  );
  const { saved, loaded } = stores;
  const [scroll, setScroll] = useState(0);
  const [isHelpShown, setIsHelpShown] = useState(false);
  const entry = useMemo(() => ({ title: 'Magasins', loaded, stores: saved, scroll }), [loaded, saved, scroll]);
  useScrollPosition(null, scroll, setScroll, loaded, 'content-main-html-element');

  return (
    <Screen
      title="Magasins"
      isMainScreen
      onFirstLoad={stores.load}
      breadcrumbsState={entry}
      restoreFromBreadcrumb={(left) => {
        stores.restore(left.stores as SavedRecordList<CustomerRecord, string>);
        setScroll(Number(left.scroll));
      }}
    >
      <FormInput
        inputType="search"
        label="Nom"
        value={stores.filter}
        changed={(name) => void stores.applyFilter(name)}
      />
      <button type="button" onClick={() => setIsHelpShown(true)}>
        Aide
      </button>
      <FullScreenOverlayPage title="Aide sur la liste des magasins" $show={isHelpShown} setShow={setIsHelpShown}>
        <p>Cherchez par le nom.</p>
      </FullScreenOverlayPage>
      <ul aria-busy={stores.isLoading}>
        {stores.list.resource.map((store) => (
          <li key={store['cmr-uid']} style={{ height: 60 }}>
            <Link to={`/store/${store['cmr-uid']}`}>{store.name}</Link>
          </li>
        ))}
      </ul>
      <Pagination
        curPage={stores.page}
        totalPageNb={Math.ceil(stores.list.xTotalCount / PAGE_SIZE)}
        handlePageChange={(page) => void stores.showPage(page)}
      />
    </Screen>
  );
}

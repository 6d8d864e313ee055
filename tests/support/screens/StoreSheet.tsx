import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { useMemo, useState } from 'react';
import { Link } from 'react-router';
import type { CustomerRecord } from '../../../src/core/records/customer';
import { apiClient } from '../../../src/core/server/apiClient';
import { singleRecord } from '../../../src/core/server/envelope';
import { BreadcrumbBar } from '../../../src/shell/screen/BreadcrumbBar';
import { Screen } from '../../../src/shell/screen/Screen';

/** A record with tabs. All stores share one title, and each leads to the next. */
export function StoreSheet({ id }: { id: string }) {
  const [store, setStore] = useState<CustomerRecord>();
  const [tab, setTab] = useState(0);
  const entry = useMemo(() => ({ title: 'Magasin', store, tab }), [store, tab]);

  const load = async () => {
    const [answer] = await Promise.all([
      apiClient.apiGet(`customer/${id}`),
      apiClient.apiGet(`cmr-info?cmr-uid=${id}`),
    ]);
    setStore(singleRecord(answer));
  };

  return (
    <Screen
      title="Magasin"
      screenTitle={store?.name}
      onFirstLoad={load}
      breadcrumbsState={entry}
      restoreFromBreadcrumb={(left) => {
        setStore(left.store as CustomerRecord);
        setTab(Number(left.tab));
      }}
    >
      <BreadcrumbBar />
      <Tabs value={tab} onChange={(_, chosen) => setTab(chosen)}>
        <Tab label="Adresse" />
        <Tab label="Suite" />
      </Tabs>
      {tab === 0 ? (
        <address>{store?.city}</address>
      ) : (
        <>
          <Link to={`/store/${Number(id) + 1}`}>Magasin suivant</Link>
          <br />
          <Link to={`/store/${id}/appointment`}>Rendez-vous</Link>
        </>
      )}
    </Screen>
  );
}

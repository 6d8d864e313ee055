import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { fetchCustomer } from '../../core/customers/customers';
import { emptyList, type Identified, type ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import type { HistoryEntry } from '../../core/store/historySlice';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import type { ActivityHost, ActivityKind, ActivityProps } from '../activities/activityKind';
import { customerRights } from '../activities/customerRights';
import { useActivities } from '../activities/useActivities';
import { useLoadedCustomerBags } from '../bags/useCustomerBags';
import { useCustomerScores } from '../scores/useCustomerScores';
import { kindOfTab, type SheetTab, tabOfKind } from './sheetTabs';
import { type SheetView, startView, withTab } from './sheetView';

export type CustomerSheet = ReturnType<typeof useCustomerSheet>;

/** One customer with everything that happened there, and what coming back to him needs. */
export function useCustomerSheet(cmrUid: string) {
  const { t } = useTranslation();
  const slfUid = useSelectedShelfUid();
  const { user, config } = useAppSelector((state) => state.user);
  const [customer, setCustomer] = useState<CustomerRecord>();
  const [view, setView] = useState(startView);
  const privateBags = useLoadedCustomerBags();
  const scores = useCustomerScores(config.perfectStore.showModule ? cmrUid : undefined);
  const host: ActivityHost = useMemo(
    () => ({ cmrUid, customer, slfUid, rights: customerRights({ customer, slfUid, user, config }) }),
    [cmrUid, customer, slfUid, user, config],
  );
  const activities = useActivities(host);
  const { kinds, saved } = activities;

  const entry = useMemo(
    () => ({
      title: t('client'),
      ...(customer && { customerList: { resource: [customer], xTotalCount: 1 } }),
      ...saved,
      view,
    }),
    [customer, saved, view, t],
  );

  const openTab = (tab: SheetTab) => setView((old) => withTab(old, tab, kindOfTab(kinds, tab)));
  return {
    ...activities,
    privateBags,
    scores,
    host,
    customer,
    setCustomer,
    view,
    changeView: (change: Partial<SheetView>) => setView((old) => ({ ...old, ...change })),
    openTab,
    /** What cards and creation of a kind get from the sheet. */
    screenOf: (kind: ActivityKind): ActivityProps<Identified> => ({
      host,
      list: activities.listOf(kind).list ?? emptyList,
      changeList: (change) => activities.change(kind, change),
      select: (selected) => {
        openTab(tabOfKind(kind));
        setView((old) => ({ ...old, selected }));
      },
    }),
    load: async () => {
      const found = await fetchCustomer(cmrUid);
      if (!found) throw new Error(t('cant-open-customer-detail'));
      setCustomer(found);
    },
    entry,
    restore: (left: HistoryEntry) => {
      const { tab, ...rest } = (left.view as SheetView | undefined) ?? startView();
      setCustomer((left.customerList as ListResult<CustomerRecord> | undefined)?.resource[0]);
      setView(withTab({ ...rest, tab }, tab, kindOfTab(kinds, tab)));
      activities.restore(left);
    },
  };
}

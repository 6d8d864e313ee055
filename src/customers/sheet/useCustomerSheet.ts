import { useCallback, useDeferredValue, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { fetchCustomer } from '../../core/customers/customers';
import { readWithNews, useSavedRecord } from '../../core/lists/listNews';
import { listOfOne, onlyRecord } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import { plainFailure } from '../../core/server/failureKinds';
import { useAppSelector } from '../../core/store/appStore';
import type { HistoryEntry } from '../../core/store/historySlice';
import { type ActivityName, sheetKinds } from '../activities/activityNames';
import { useActivities } from '../activities/useActivities';
import { useCustomerScores } from '../scores/useCustomerScores';
import { pageOfTab, type SheetTab, tabOfPage } from './sheetTabs';

/** The largest number of sections in sight when an overview opens, below the customer and his scores. */
export const SECTIONS_IN_SIGHT = 3;

export type CustomerSheet = ReturnType<typeof useCustomerSheet>;

/** The state of a customer sheet: the customer, his scores and activities, and what restores them at a return. */
export function useCustomerSheet(cmrUid: string, names: readonly ActivityName[] = sheetKinds, isCompact = false) {
  const { t } = useTranslation();
  const hasScores = useAppSelector((state) => state.user.config.perfectStore.showModule);
  const [customer, setCustomer] = useSavedRecord<CustomerRecord>('customerList');
  const scores = useCustomerScores(hasScores ? cmrUid : undefined);
  const [isAnswered, setIsAnswered] = useState(false);
  // Reads the lists out of sight only once the customer shows, because a dozen requests keep a slow processor busy.
  const onlyFirst = useDeferredValue(isAnswered) || isCompact ? undefined : SECTIONS_IN_SIGHT;
  const activities = useActivities(names, { cmrUid, customer, isCompact }, onlyFirst);
  const { saved, open } = activities;

  const entry = useMemo(
    () => ({
      title: t('client'),
      ...(customer && { customerList: listOfOne(customer) }),
      ...saved,
    }),
    [customer, saved, t],
  );

  const load = async () => {
    const found = await readWithNews('customerList', () => fetchCustomer(cmrUid)).finally(() => setIsAnswered(true));
    if (!found) throw plainFailure(t('cant-open-customer-detail'));
    setCustomer(found);
  };
  const restore = (left: HistoryEntry) => {
    setCustomer(onlyRecord<CustomerRecord>(left.customerList));
    setIsAnswered(true);
    activities.restore(left);
  };

  const { openKind } = activities;
  return {
    activities,
    /** The kind whose page is open. Undefined, for the overview, when it needs a customer who could not be read. */
    openKind: customer || !openKind?.needsCustomer ? openKind : undefined,
    scores,
    customer,
    tab: tabOfPage(activities.view.open),
    openTab: useCallback((tab: SheetTab) => open(pageOfTab(tab)), [open]),
    load,
    /** The props of `Screen` that load, save and restore the sheet. */
    history: { title: t('client'), onFirstLoad: load, breadcrumbsState: entry, restoreFromBreadcrumb: restore },
  };
}

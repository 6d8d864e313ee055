import { type RecordKind, ResourceKind } from '../../controls/pictures/recordKinds';
import { useIsDavelmoreClient } from '../../core/config/clientMode';
import { useAppSelector } from '../../core/store/appStore';
import type { TextKey } from '../../core/translator';
import { sheetKinds } from '../activities/activityNames';
import { useActivityKinds } from '../activities/useActivityKinds';
import { type SheetTab, sheetTabs, tabOfPage } from './sheetTabs';

export interface DrawerItem {
  tab: SheetTab;
  text: TextKey;
  kind: RecordKind;
}

/** The entries of a customer sheet's drawer: the pages about the customer, then the lists of activities. */
export function useDrawerItems(): [pages: DrawerItem[], lists: DrawerItem[]] {
  const config = useAppSelector((state) => state.user.config);
  const isDavelmore = useIsDavelmoreClient();
  const kinds = useActivityKinds(sheetKinds);

  const pages: DrawerItem[] = [{ tab: sheetTabs.overview, text: 'vue360', kind: ResourceKind.Client }];
  if (config.perfectStore.showModule && !isDavelmore) {
    pages.push({ tab: sheetTabs.perfectStore, text: 'perfect-store', kind: ResourceKind.PerfectStore });
  }
  if (config.kpiCustomer.showModule && config.kpiCustomer.powerBIUrl) {
    pages.push({ tab: sheetTabs.review, text: 'customer-revue', kind: ResourceKind.TableDataSharing });
  }
  if (config.datasharing.showModule) {
    pages.push({ tab: sheetTabs.sales, text: 'analyseCA', kind: ResourceKind.TableDataSharing });
  }
  const lists = kinds.map(({ name, texts, kind }) => ({ tab: tabOfPage(name), text: texts.title, kind }));
  if (config['customer-category'].showModule) {
    // Puts the strata after the store checks, or where these would stand.
    const place = kinds.filter(({ name }) => sheetKinds.indexOf(name) <= sheetKinds.indexOf('collections')).length;
    lists.splice(place, 0, { tab: sheetTabs.strata, text: 'strata', kind: ResourceKind.CustomerCategory });
  }
  return [pages, lists];
}

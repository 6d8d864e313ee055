import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useIsDavelmoreClient } from '../../core/config/clientMode';
import { useAppSelector } from '../../core/store/appStore';
import { useActivityKinds } from '../activities/useActivityKinds';
import { SheetTab, sheetKinds, tabOfPage } from './sheetTabs';

export interface DrawerItem {
  tab: SheetTab;
  /** Key of its label. */
  text: string;
  kind: ResourceKind;
}

/** What the drawer of a customer sheet leads to: the pages about the customer, then everything that hangs on him. */
export function useDrawerItems(): [pages: DrawerItem[], lists: DrawerItem[]] {
  const config = useAppSelector((state) => state.user.config);
  const isDavelmore = useIsDavelmoreClient();
  const kinds = useActivityKinds(sheetKinds);

  const pages = [{ tab: SheetTab.Overview, text: 'vue360', kind: ResourceKind.Client }];
  if (config.perfectStore.showModule && !isDavelmore) {
    pages.push({ tab: SheetTab.PerfectStore, text: 'perfect-store', kind: ResourceKind.PerfectStore });
  }
  if (config.kpiCustomer.showModule && config.kpiCustomer.powerBIUrl) {
    pages.push({ tab: SheetTab.Review, text: 'customer-revue', kind: ResourceKind.TableDataSharing });
  }
  if (config.datasharing.showModule) {
    pages.push({ tab: SheetTab.Sales, text: 'analyseCA', kind: ResourceKind.TableDataSharing });
  }
  const lists = kinds.map(({ name, texts, kind }) => ({ tab: tabOfPage(name), text: texts.title, kind }));
  if (config['customer-category'].showModule) {
    // The strata come after the store checks, or where those would stand.
    const place = kinds.filter(({ name }) => sheetKinds.indexOf(name) <= sheetKinds.indexOf('collections')).length;
    lists.splice(place, 0, { tab: SheetTab.Strata, text: 'strata', kind: ResourceKind.CustomerCategory });
  }
  return [pages, lists];
}

import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useIsDavelmoreClient } from '../../core/config/clientMode';
import { useAppSelector } from '../../core/store/appStore';
import { useActivityKinds } from '../activities/useActivityKinds';
import { inSheetOrder, SheetTab, tabOfKind } from './sheetTabs';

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
  const activities = useActivityKinds().map((kind) => ({
    tab: tabOfKind(kind),
    text: kind.texts.title,
    kind: kind.kind,
  }));

  const pages = [{ tab: SheetTab.Overview, text: 'vue360', kind: ResourceKind.Client }];
  if (config.perfectStore.showModule && !isDavelmore) {
    pages.push({ tab: SheetTab.PerfectStore, text: 'perfect-store', kind: ResourceKind.PerfectStore });
  }
  if (config.kpiCustomer.showModule && config.kpiCustomer.powerBIUrl) {
    pages.push({ tab: SheetTab.Review, text: 'customer-revue', kind: ResourceKind.TableDataSharing });
  }
  const strata = { tab: SheetTab.Strata, text: 'strata', kind: ResourceKind.CustomerCategory };
  return [pages, inSheetOrder(config['customer-category'].showModule ? [...activities, strata] : activities)];
}

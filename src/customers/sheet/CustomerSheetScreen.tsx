import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { Screen } from '../../shell/screen/Screen';
import { ChainLogo } from '../cards/ChainLogo';
import { ActivityTabPage } from './ActivityTabPage';
import { CustomerDataDrawer } from './CustomerDataDrawer';
import { CustomerPage } from './CustomerPage';
import { SheetMenu } from './SheetMenu';
import { SheetOverview } from './SheetOverview';
import { titleBesideLogo } from './SheetPage';
import { kindOfTab, SheetTab } from './sheetTabs';
import { type CustomerSheet, useCustomerSheet } from './useCustomerSheet';
import { useCustomerSubtitle } from './useCustomerSubtitle';

/** One customer: who he is, whom to talk to, and everything that happened there. */
export function CustomerSheetScreen() {
  const { t } = useTranslation();
  const { cmr_uid: cmrUid = '' } = useParams();
  const sheet = useCustomerSheet(cmrUid);
  const { customer, view } = sheet;
  // Pages about a customer who could not be read give way to the overview, which says so and tries again.
  const isOverview = view.tab === SheetTab.Overview || !(customer || kindOfTab(sheet.kinds, view.tab));

  return (
    <Screen
      title={t('client')}
      screenTitle={customer?.name}
      subtitle={useCustomerSubtitle(customer)}
      logo={customer && <ChainLogo customer={customer} />}
      customActionBtns={<SheetMenu sheet={sheet} />}
      {...titleBesideLogo}
      // Each of the other pages has a bar of its own.
      hideTopHeader={!isOverview}
      hideBottomMenu
      hideSettings
      fullWidth
      disablePaddingLeftRight
      greyBg
      onFirstLoad={sheet.load}
      breadcrumbsState={sheet.entry}
      restoreFromBreadcrumb={sheet.restore}
    >
      <CustomerDataDrawer activeTab={isOverview ? SheetTab.Overview : view.tab} setTabValue={sheet.openTab} />
      {isOverview ? <SheetOverview sheet={sheet} /> : <ShownPage key={view.tab} sheet={sheet} />}
    </Screen>
  );
}

function ShownPage({ sheet }: { sheet: CustomerSheet }) {
  const { customer, view, kinds } = sheet;
  const kind = kindOfTab(kinds, view.tab);
  if (kind) return <ActivityTabPage sheet={sheet} kind={kind} />;
  return customer && <CustomerPage sheet={sheet} customer={customer} />;
}

import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { Screen } from '../../shell/screen/Screen';
import { ActivityTabPage } from './ActivityTabPage';
import { ChainLogo } from './ChainLogo';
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

  return (
    <Screen
      title={t('client')}
      screenTitle={customer?.name}
      subtitle={useCustomerSubtitle(customer)}
      logo={customer && <ChainLogo customer={customer} />}
      customActionBtns={<SheetMenu customer={customer} />}
      {...titleBesideLogo}
      hideBottomMenu
      hideSettings
      fullWidth
      disablePaddingLeftRight
      greyBg
      onFirstLoad={sheet.load}
      breadcrumbsState={sheet.entry}
      restoreFromBreadcrumb={sheet.restore}
    >
      <ShownPage key={view.tab} sheet={sheet} />
    </Screen>
  );
}

function ShownPage({ sheet }: { sheet: CustomerSheet }) {
  const { customer, view, kinds } = sheet;
  const kind = kindOfTab(kinds, view.tab);
  if (kind) return <ActivityTabPage sheet={sheet} kind={kind} />;
  // Without him, the overview says so and tries again.
  if (!customer || view.tab === SheetTab.Overview) return <SheetOverview sheet={sheet} />;
  return <CustomerPage sheet={sheet} customer={customer} />;
}

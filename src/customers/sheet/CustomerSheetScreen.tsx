import { useParams } from 'react-router';
import { Screen } from '../../shell/screen/Screen';
import { titleBesideLogo } from '../../shell/top-bar/titleLooks';
import { ActivityCreationDialog } from '../activities/ActivityCreationDialog';
import { ActivityPage } from '../activities/pages/ActivityPage';
import { ChainLogo } from '../cards/ChainLogo';
import { CustomerDataDrawer } from './CustomerDataDrawer';
import { CustomerPage } from './CustomerPage';
import { SheetMenu } from './SheetMenu';
import { SheetOverview } from './SheetOverview';
import { sheetFrame } from './SheetPage';
import { sheetTabs } from './sheetTabs';
import { type CustomerSheet, useCustomerSheet } from './useCustomerSheet';
import { useCustomerSubtitle } from './useCustomerSubtitle';

/** One customer: who he is, whom to talk to, and everything that happened there. */
export function CustomerSheetScreen() {
  const { cmr_uid: cmrUid = '' } = useParams();
  const sheet = useCustomerSheet(cmrUid);
  const { customer, activities, openKind, tab } = sheet;
  // Pages about a customer who could not be read give way to the overview, which says so and tries again.
  const isOverview = tab === sheetTabs.overview || !(customer || openKind);

  return (
    <Screen
      {...sheet.history}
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
    >
      <CustomerDataDrawer activeTab={isOverview ? sheetTabs.overview : tab} setTabValue={sheet.openTab} />
      {isOverview ? <SheetOverview sheet={sheet} /> : <ShownPage key={tab} sheet={sheet} />}
      <ActivityCreationDialog activities={activities} />
    </Screen>
  );
}

function ShownPage({ sheet }: { sheet: CustomerSheet }) {
  const { customer, activities, openKind } = sheet;
  if (openKind) return <ActivityPage {...sheetFrame} activities={activities} kind={openKind} />;
  return customer && <CustomerPage sheet={sheet} customer={customer} />;
}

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

/** The screen of one customer: an overview, and pages about him and his activities. */
export function CustomerSheetScreen() {
  const { cmr_uid: cmrUid = '' } = useParams();
  const sheet = useCustomerSheet(cmrUid);
  const { customer, activities, openKind, tab } = sheet;
  // Shows the overview in place of pages that need a customer who could not be read. It says so and offers another try.
  const isOverview = tab === sheetTabs.overview || !(customer || openKind);

  return (
    <Screen
      {...sheet.history}
      screenTitle={customer?.name}
      subtitle={useCustomerSubtitle(customer)}
      logo={customer && <ChainLogo customer={customer} />}
      customActionBtns={<SheetMenu sheet={sheet} />}
      {...titleBesideLogo}
      // Hidden on the other pages, which have a top bar of their own.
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

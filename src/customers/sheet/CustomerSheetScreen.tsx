import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { Screen } from '../../shell/screen/Screen';
import { ActivityTabPage } from './ActivityTabPage';
import { ChainLogo } from './ChainLogo';
import { ReviewPage } from './ReviewPage';
import { SheetMenu } from './SheetMenu';
import { SheetOverview } from './SheetOverview';
import { kindOfTab, SheetTab } from './sheetTabs';
import { useCustomerSheet } from './useCustomerSheet';
import { useCustomerSubtitle } from './useCustomerSubtitle';

/** One customer: who he is, whom to talk to, and everything that happened there. */
export function CustomerSheetScreen() {
  const { t } = useTranslation();
  const { cmr_uid: cmrUid = '' } = useParams();
  const sheet = useCustomerSheet(cmrUid);
  const { customer, view } = sheet;
  const kind = kindOfTab(sheet.kinds, view.tab);

  return (
    <Screen
      title={t('client')}
      screenTitle={customer?.name}
      subtitle={useCustomerSubtitle(customer)}
      logo={customer && <ChainLogo customer={customer} />}
      customActionBtns={<SheetMenu customer={customer} />}
      hideBottomMenu
      hideSettings
      fullWidth
      disablePaddingLeftRight
      greyBg
      onFirstLoad={sheet.load}
      breadcrumbsState={sheet.entry}
      restoreFromBreadcrumb={sheet.restore}
    >
      {view.tab === SheetTab.Overview && <SheetOverview sheet={sheet} />}
      {kind && <ActivityTabPage key={kind.name} sheet={sheet} kind={kind} />}
      {view.tab === SheetTab.Review && <ReviewPage sheet={sheet} />}
    </Screen>
  );
}

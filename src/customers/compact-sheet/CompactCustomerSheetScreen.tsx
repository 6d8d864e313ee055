import { Suspense } from 'react';
import { useParams } from 'react-router';
import { LongList } from '../../controls/cards/CardRows';
import { FullHeightTabPanel } from '../../controls/sections/TabPanel';
import { useIsNorvaneClient } from '../../core/config/clientMode';
import { Screen } from '../../shell/screen/Screen';
import { ActivityCreationDialog } from '../activities/ActivityCreationDialog';
import type { ActivityKind } from '../activities/activityKind';
import { compactSheetKinds } from '../activities/activityNames';
import { CompactBody, CompactScroller, compactScreen } from '../activities/compact/CompactColumn';
import { CompactCreateMenu } from '../activities/compact/CompactCreateMenu';
import { CompactList } from '../activities/compact/CompactList';
import { CompactPage } from '../activities/compact/CompactPage';
import { usePageScroll } from '../activities/pages/usePageScroll';
import type { Activities } from '../activities/useActivities';
import { ChainLogo } from '../cards/ChainLogo';
import { useCustomerSheet } from '../sheet/useCustomerSheet';
import { useCustomerSubtitle } from '../sheet/useCustomerSubtitle';
import { CompactDetailsPage } from './CompactDetailsPage';
import { CompactSheetMenu } from './CompactSheetMenu';
import { CompactSheetOverview } from './CompactSheetOverview';
import { CompactSheetTabBar } from './CompactSheetTabBar';
import { CompactSheetTab, compactSheetTabs, DETAILS_PAGE, hasTab, norvaneSheetKinds } from './compactSheetTabs';

const panel = { display: 'flex', flex: 1, flexDirection: 'column', minHeight: 0 } as const;

/**
 * The customer sheet in one column, for use with one thumb: the newest records of every kind. Full pages open over it.
 */
export function CompactCustomerSheetScreen() {
  const { cmr_uid: cmrUid = '' } = useParams();
  const sheet = useCustomerSheet(cmrUid, useIsNorvaneClient() ? norvaneSheetKinds : compactSheetKinds, true);
  const { customer, activities, openKind } = sheet;
  const tab = compactSheetTabs.find(({ kind }) => kind === openKind?.name)?.value ?? CompactSheetTab.Info;
  const [tabKind, pageKind] = tab === CompactSheetTab.Info ? [undefined, openKind] : [openKind, undefined];
  const detailed = activities.view.open === DETAILS_PAGE ? customer : undefined;
  const isCovered = Boolean(pageKind ?? detailed);

  return (
    <Screen
      {...compactScreen}
      {...sheet.history}
      screenTitle={customer?.name}
      subtitle={useCustomerSubtitle(customer)}
      logo={customer && <ChainLogo customer={customer} />}
      titleAlign="left"
      subtitleAlign="left"
      areasSizes={['2.75rem', '100%', '2.75rem']}
      centerRegionFitContent
      centerRegionMargin="0 auto 0 0.5rem"
      noBackButtonText
      customActionBtns={<CompactSheetMenu sheet={sheet} />}
      // Hidden under a full page, which has a header of its own.
      hideTopHeader={isCovered}
      hideBottomMenu
    >
      <CompactBody isCovered={isCovered}>
        <CompactSheetTabBar activities={activities} tab={tab} />
        <FullHeightTabPanel value={tab} index={tab} style={panel}>
          {tabKind ? (
            <ListTab key={tabKind.name} activities={activities} kind={tabKind} />
          ) : (
            <CompactSheetOverview sheet={sheet} />
          )}
        </FullHeightTabPanel>
      </CompactBody>
      {!tabKind && !isCovered && (
        <CompactCreateMenu activities={activities} kinds={activities.kinds.filter((kind) => !hasTab(kind))} />
      )}
      {pageKind && <ListPage key={pageKind.name} activities={activities} kind={pageKind} />}
      {detailed && <CompactDetailsPage activities={activities} customer={detailed} />}
      <ActivityCreationDialog activities={activities} />
    </Screen>
  );
}

interface ListProps {
  activities: Activities;
  kind: ActivityKind;
}

function ListTab(props: ListProps) {
  const area = usePageScroll(props.activities);
  return (
    <CompactScroller ref={area.scroller}>
      <LongList value={area}>
        <CompactList {...props} />
      </LongList>
    </CompactScroller>
  );
}

function ListPage(props: ListProps) {
  const { SheetPage } = props.kind;
  if (!SheetPage) return <CompactPage {...props} />;
  return (
    <Suspense>
      <SheetPage {...props} />
    </Suspense>
  );
}

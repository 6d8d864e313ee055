import { Suspense, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../../../controls/lazyComponent';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { ReportFrame } from '../../../controls/ReportFrame';
import { useAppDispatch } from '../../../core/store/appStore';
import { showBottomMenu } from '../../../core/store/uiSlice';
import { FullScreenOverlayPage } from '../../../shell/FullScreenOverlayPage';
import type { Dashboard, HomeViewName } from '../useDashboard';

const PendingListView = lazyComponent(async () => (await import('./PendingListView')).PendingListView);
const SectorReviewDashboard = lazyComponent(
  async () => (await import('./SectorReviewDashboard')).SectorReviewDashboard,
);

const titles: Record<HomeViewName, string> = {
  orders: 'list-orders-not-validated',
  collections: 'list-collection-not-validated',
  litigations: 'list-litigation-in-progress',
  sectorReview: 'sector-review',
  report: 'KPI-secteur',
};

interface HomeViewProps {
  view: HomeViewName;
  dashboard: Dashboard;
  close: () => void;
}

/** The view that a tile opens, over the whole window. */
export function HomeView({ view, dashboard, close }: HomeViewProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const title = t(titles[view]);

  useEffect(() => {
    dispatch(showBottomMenu(false));
    return () => void dispatch(showBottomMenu(true));
  }, [dispatch]);

  const content = () => {
    if (view === 'report') return <ReportFrame title={title} address={dashboard.reportAddress} />;
    if (view === 'sectorReview') return <SectorReviewDashboard datas={dashboard.sector.answer ?? {}} />;
    return <PendingListView name={view} dashboard={dashboard} />;
  };

  return (
    <FullScreenOverlayPage
      $show
      setShow={close}
      title={title}
      titleAlign="left"
      areasSizes={[undefined, '100%']}
      customTopId="top-activities-home-header"
      $greyBg
    >
      <Suspense fallback={<ListSkeleton count={4} />}>{content()}</Suspense>
    </FullScreenOverlayPage>
  );
}

import { styled } from '@mui/material/styles';
import { Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../../controls/lazyComponent';
import { useAppSelector } from '../../core/store/appStore';
import { MainListScreen } from '../../shell/screen/MainListScreen';
import { AnalysisSkeleton } from '../analyses/AnalysisStates';
import { useCustomerBags } from '../bags/useCustomerBags';
import { ProspectCreation } from '../prospects/ProspectCreation';
import { CustomersScreenBody } from './CustomerResults';
import { CustomersTabs } from './CustomersTabs';
import { DirectoryList } from './DirectoryList';
import { CustomerSearchControls } from './search/CustomerSearchControls';
import { useDirectory } from './useDirectory';

const CustomerAnalysisPanel = lazyComponent(
  async () => (await import('../analyses/CustomerAnalysisPanel')).CustomerAnalysisPanel,
);

const Controls = styled('div')({ flexShrink: 0, padding: '0.25rem 0.75rem' });

/** The screen with the representative's customers, to open one or to choose those to visit. */
export function CustomersScreen() {
  const { t } = useTranslation();
  const directory = useDirectory();
  const lists = useCustomerBags();
  const hasProspects = useAppSelector((state) => state.user.config.prospect.showModule);
  const { tab } = directory;
  const isAnalysis = tab === 'visitsCoverage' || tab === 'turnover';

  return (
    <MainListScreen
      title={t('clients')}
      load={directory.search.load}
      breadcrumbsState={directory.entry}
      restoreFromBreadcrumb={directory.restore}
    >
      <CustomersScreenBody>
        <CustomersTabs value={tab} setValue={directory.setTab} />
        {!directory.isShowingVisited && !isAnalysis && (
          <Controls>
            <CustomerSearchControls
              search={directory.search}
              lists={lists}
              action={hasProspects && <ProspectCreation />}
            />
          </Controls>
        )}
        {isAnalysis ? (
          <Suspense fallback={<AnalysisSkeleton />}>
            <CustomerAnalysisPanel tab={tab} />
          </Suspense>
        ) : (
          <DirectoryList directory={directory} />
        )}
      </CustomersScreenBody>
    </MainListScreen>
  );
}

import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { useAppSelector } from '../../core/store/appStore';
import { MainListScreen } from '../../shell/screen/MainListScreen';
import { useLoadedCustomerBags } from '../bags/useCustomerBags';
import { ProspectCreation } from '../prospects/ProspectCreation';
import { CustomersTabs } from './CustomersTabs';
import { DirectoryList } from './DirectoryList';
import { CustomerSearchControls } from './search/CustomerSearchControls';
import { useDirectory } from './useDirectory';

/** The list alone scrolls: tabs, filters and pages stay at hand. */
const CustomersScreenBody = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  height: 'calc(100dvh - var(--header-height))',
});

const Controls = styled('div')({ flexShrink: 0, padding: '0.25rem 0.75rem' });

/** The representative's customers: to find one, or to choose those to visit. */
export function CustomersScreen() {
  const { t } = useTranslation();
  const directory = useDirectory();
  const { bags, isLoading, load: reload } = useLoadedCustomerBags();
  const hasProspects = useAppSelector((state) => state.user.config.prospect.showModule);

  return (
    <MainListScreen
      title={t('clients')}
      load={directory.search.load}
      breadcrumbsState={directory.entry}
      restoreFromBreadcrumb={directory.restore}
    >
      <CustomersScreenBody>
        <CustomersTabs value={directory.tab} setValue={directory.setTab} />
        {!directory.isShowingVisited && (
          <Controls>
            <CustomerSearchControls
              search={directory.search}
              bags={bags}
              areBagsLoading={isLoading}
              action={hasProspects && <ProspectCreation />}
            />
          </Controls>
        )}
        <DirectoryList directory={directory} bags={bags} reloadBags={reload} />
      </CustomersScreenBody>
    </MainListScreen>
  );
}

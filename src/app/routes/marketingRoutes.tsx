import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { RecordRoute } from './RecordRoute';

const MarketingOperationScreen = lazyComponent(
  async () => (await import('../../claims/marketing/agreement/MarketingOperationScreen')).MarketingOperationScreen,
);
const TrainingScreen = lazyComponent(
  async () => (await import('../../claims/trainings/TrainingScreen')).TrainingScreen,
);

export const marketingRoutes = (config: AppConfig) => (
  <>
    {config['marketing-operation'].showModule && (
      <Route
        path="/customer/:cmr_uid/marketing-operation/:id_resource"
        element={<RecordRoute Screen={MarketingOperationScreen} param={['cmr_uid', 'id_resource']} />}
      />
    )}
    {config.training.showModule && (
      <Route
        path="/formation/:cmrUid/:formationId"
        element={<RecordRoute Screen={TrainingScreen} param={['cmrUid', 'formationId']} />}
      />
    )}
  </>
);

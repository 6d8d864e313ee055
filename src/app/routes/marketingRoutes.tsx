import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { recordRoute } from './recordRoute';

const MarketingOperationScreen = lazyComponent(
  async () => (await import('../../claims/marketing/agreement/MarketingOperationScreen')).MarketingOperationScreen,
);
const TrainingScreen = lazyComponent(
  async () => (await import('../../claims/trainings/TrainingScreen')).TrainingScreen,
);

export const marketingRoutes = (config: AppConfig) => (
  <>
    {config['marketing-operation'].showModule &&
      recordRoute('/customer/:cmr_uid/marketing-operation/:id_resource', MarketingOperationScreen)}
    {config.training.showModule && recordRoute('/formation/:cmrUid/:formationId', TrainingScreen)}
  </>
);

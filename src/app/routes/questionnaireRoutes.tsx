import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { recordRoute } from './recordRoute';

const CustomerQuestionnaireScreen = lazyComponent(
  async () =>
    (await import('../../content/questionnaires/filling/CustomerQuestionnaireScreen')).CustomerQuestionnaireScreen,
);
const VisitQuestionnaireScreen = lazyComponent(
  async () => (await import('../../content/questionnaires/filling/VisitQuestionnaireScreen')).VisitQuestionnaireScreen,
);

export const questionnaireRoutes = (config: AppConfig) => (
  <>
    {config.survey.showModule && recordRoute('/customer/:cmr_uid/questionnaire/:surveyId', CustomerQuestionnaireScreen)}
    {config.visitSurvey.showModule &&
      recordRoute('/customer/:cmr_uid/customer-interaction/:visitId/questionnaire/:surveyId', VisitQuestionnaireScreen)}
  </>
);

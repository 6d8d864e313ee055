import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { RecordRoute } from './RecordRoute';

const CustomerQuestionnaireScreen = lazyComponent(
  async () =>
    (await import('../../content/questionnaires/filling/CustomerQuestionnaireScreen')).CustomerQuestionnaireScreen,
);
const VisitQuestionnaireScreen = lazyComponent(
  async () => (await import('../../content/questionnaires/filling/VisitQuestionnaireScreen')).VisitQuestionnaireScreen,
);

export const questionnaireRoutes = (config: AppConfig) => (
  <>
    {config.survey.showModule && (
      <Route
        path="/customer/:cmr_uid/questionnaire/:surveyId"
        element={<RecordRoute Screen={CustomerQuestionnaireScreen} param={['cmr_uid', 'surveyId']} />}
      />
    )}
    {config.visitSurvey.showModule && (
      <Route
        path="/customer/:cmr_uid/customer-interaction/:visitId/questionnaire/:surveyId"
        element={<RecordRoute Screen={VisitQuestionnaireScreen} param={['cmr_uid', 'visitId', 'surveyId']} />}
      />
    )}
  </>
);

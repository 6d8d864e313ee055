import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { kindSquare, VisitSurveysTabIcon } from '../../../controls/pictures/RecordKindIcon';
import { VisitSummaryChip } from '../../../customers/activities/visits/VisitSummaryChip';
import { Screen } from '../../../shell/screen/Screen';
import { recordTitle } from '../../../shell/top-bar/titleLooks';
import { CloseButton } from './CloseButton';
import { FormArea } from './FormArea';
import { bareScreen, VisitQuestionnaireHeader } from './screenLooks';
import { useVisitQuestionnaire } from './useVisitQuestionnaire';

export function VisitQuestionnaireScreen() {
  const { surveyId = '', visitId = '', cmr_uid: cmrUid = '' } = useParams();
  const { t } = useTranslation();
  const { visit, name, closing, form } = useVisitQuestionnaire(surveyId, visitId, cmrUid);

  return (
    <Screen
      {...bareScreen}
      title={t('visit-survey')}
      screenTitle={name}
      subtitle={visit?.resource?.name}
      logo={<VisitSurveysTabIcon style={kindSquare} />}
      areasSizes={['0', '100%', 'max-content']}
      {...recordTitle}
      customActionBtns={visit && <VisitSummaryChip visit={visit} />}
    >
      <VisitQuestionnaireHeader>
        <CloseButton {...closing} />
      </VisitQuestionnaireHeader>
      <FormArea {...form} isOnVisit noneText={t('no-visit-questionnaire')} />
    </Screen>
  );
}

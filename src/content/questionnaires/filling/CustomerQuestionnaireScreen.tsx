import EditIcon from '@mui/icons-material/Edit';
import PlayArrowIcon from '@mui/icons-material/PlayArrow';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { AppButton } from '../../../controls/buttons/AppButton';
import { Screen } from '../../../shell/screen/Screen';
import { QuestionnaireStatus } from '../questionnaire';
import { CloseButton } from './CloseButton';
import { FormArea } from './FormArea';
import { bareScreen, CustomerQuestionnaireHeader, QuestionnaireActionButtons } from './screenLooks';
import { useCustomerQuestionnaire } from './useCustomerQuestionnaire';

export function CustomerQuestionnaireScreen() {
  const { surveyId = '', cmr_uid: cmrUid = '' } = useParams();
  const { t } = useTranslation();
  const { status, start, correct, closing, form } = useCustomerQuestionnaire(surveyId, cmrUid);

  return (
    <Screen {...bareScreen} title={t('questionnaire')}>
      <CustomerQuestionnaireHeader>
        <CloseButton {...closing} />
        <QuestionnaireActionButtons>
          {status === QuestionnaireStatus.NotStarted && (
            <AppButton variant="outlined" startIcon={<PlayArrowIcon />} onClick={start}>
              {t('start')}
            </AppButton>
          )}
          {status === QuestionnaireStatus.Finished && (
            <AppButton variant="outlined" startIcon={<EditIcon />} onClick={correct}>
              {t('correct')}
            </AppButton>
          )}
        </QuestionnaireActionButtons>
      </CustomerQuestionnaireHeader>
      <FormArea {...form} isOnVisit={false} noneText={t('no-questionnaire')} />
    </Screen>
  );
}

import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { asList } from '../../core/lists/recordLists';
import type { ActivityDateFilter } from '../../core/values/periodPresets';
import { isSpanInPeriod } from '../../customers/activities/activityFilter';
import { activityKind } from '../../customers/activities/activityKind';
import type { QuestionnaireRecord } from './questionnaire';
import { fetchCustomerQuestionnaires, fetchVisitQuestionnaires } from './questionnaireRequests';

const IN_USE = 1;

const isInPeriod = (questionnaire: QuestionnaireRecord, period: ActivityDateFilter) =>
  isSpanInPeriod(period, questionnaire['start-date'], questionnaire['end-date']);

/** The questionnaires that are answered once for a customer. */
export const questionnairesActivity = activityKind<QuestionnaireRecord>({
  kind: ResourceKind.Survey,
  texts: {
    title: 'questionnaires',
    caption: 'questionnaire-caption',
    visitCaption: 'questionnaire-caption-visit',
    page: 'survey-list',
  },
  isOn: (config) => config.survey.showModule,
  listName: 'questionnaireList',
  read: async ({ cmrUid }) => asList(await fetchCustomerQuestionnaires(cmrUid, IN_USE)),
  readWhen: 'every-return',
  needsCustomer: true,
  needsShelf: true,
  isInPeriod,
  Cards: lazyComponent(async () => (await import('./cards/QuestionnaireCards')).CustomerQuestionnaireCards),
  compact: { displayCount: Number.POSITIVE_INFINITY },
});

/** The surveys that are answered at each visit. Only the screen of a visit shows this kind of activity. */
export const visitSurveysActivity = activityKind<QuestionnaireRecord>({
  kind: ResourceKind.VisitSurvey,
  texts: { title: 'visit-survey', caption: 'visit-survey-caption-visit', page: 'visit-survey-list' },
  isOn: (config) => config.visitSurvey.showModule,
  listName: 'visitSurveyList',
  read: async ({ cmrUid, visit }) => asList(await fetchVisitQuestionnaires(cmrUid, IN_USE, 0, visit?.['cll-date'])),
  readWhen: 'every-return',
  needsCustomer: true,
  isInPeriod,
  Cards: lazyComponent(async () => (await import('./cards/QuestionnaireCards')).VisitQuestionnaireCards),
  compact: { isInPeriod: undefined },
});

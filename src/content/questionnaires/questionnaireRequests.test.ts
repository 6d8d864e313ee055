import { expect, test } from 'vitest';
import { answerRequests, list } from '../../../tests/support/unit/answerRequests';
import {
  fetchCustomerQuestionnaires,
  fetchQuestionnaireQuestions,
  fetchVisitQuestionnaires,
} from './questionnaireRequests';

test('a status of 0 is part of the query, while a count of 0 and an empty day are left out', async () => {
  const requests = answerRequests({ 'questionnaire?': list() });
  await fetchCustomerQuestionnaires(7, undefined, 5);
  await fetchVisitQuestionnaires(7, 0, 0, '');
  await fetchVisitQuestionnaires(7, 1, 5, '2024-05-10');
  expect(requests).toEqual([
    'questionnaire?cmr-uid=7&count=5&type=3&sort=priority&format=json',
    'questionnaire?cmr-uid=7&status=0&type=2&sort=priority&format=json',
    'questionnaire?cmr-uid=7&status=1&count=5&date=2024-05-10&type=2&sort=priority&format=json',
  ]);
});

test('a question is asked on its first and its last day', async () => {
  const asked = [{ id: 'always' }, { id: 'that day', 'start-date': '2024-05-10', 'end-date': '2024-05-10' }];
  answerRequests({
    'questionnaire/1,2/question': list(...asked, { 'end-date': '2024-05-09' }, { 'start-date': '2024-05-11' }),
  });
  expect(await fetchQuestionnaireQuestions('1,2', '2024-05-10')).toEqual(asked);
});

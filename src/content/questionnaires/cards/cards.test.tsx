import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { answerRequests, list, refusal } from '../../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { CompactQuestionnaireCard } from './CompactQuestionnaireCard';
import { QuestionnaireCard } from './QuestionnaireCard';

const card = {
  survey: { 'id-resource': '1,2', '@href': '/questionnaire/1,2', name: 'Audit' },
  customer: { 'cmr-uid': 7 },
};

test('a card shows when its questionnaire was started, and no end before there is one', async () => {
  answerRequests({
    'questionnaire/1,2/question': list({ name: 'System', type: 1 }, { name: 'Other', type: 0 }),
    'questionnaire/1,2/response/7': list({ name: 'System', status: 1, 'planning-timestamp': '2024-05-10 9:5:3' }),
  });
  renderInApp(<QuestionnaireCard {...card} isLargeCard />);
  screen.getByText('En chargement');
  await screen.findByText('En cours');
  screen.getByText('Commencé le 10/05/2024 à 09:05');
  expect(screen.queryByText(/Terminé le|Obligatoire/)).toBeNull();
});

test.each([
  [404, 'Non commencé'],
  [500, undefined],
])('when reading the answers fails with %i, a mandatory card has the status %j', async (status, text) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  answerRequests({
    'questionnaire/1,2/question': list({ name: 'System', type: 0 }),
    'questionnaire/1,2/response/7': refusal(status),
  });
  renderInApp(<CompactQuestionnaireCard {...card} />);
  await screen.findByRole('img', { name: 'Obligatoire' });
  await expect.poll(() => screen.queryByText(/Non commencé|En chargement/)?.textContent).toBe(text);
});

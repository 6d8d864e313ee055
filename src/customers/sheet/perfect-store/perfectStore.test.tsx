import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answerRequests } from '../../../core/server/fakeServer';
import '../../../core/translator';
import { CustomerPerfectStoreScores } from './DavelmoreScoreTiles';
import { PerfectStoreDetailPanel } from './PerfectStoreDetailPanel';
import { PerfectStoreSummary } from './PerfectStoreSummary';

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => undefined);
});
afterEach(cleanup);

const customer = { 'cmr-uid': 7 };
const parts = [...Array(15).keys()].map((place) => ({ name: `Partie ${place + 1}`, value: 905, scorePercent: 600 }));
const scores = {
  score: { name: 'Score global', value: 72, compValue: 100 },
  scores_part: parts,
  scores_them: [
    { scorePart: 'Partie 15', name: 'Biscuits', value: 1, compValue: 2 },
    { scorePart: 'Ailleurs', name: 'Perdu', value: 1, compValue: 2 },
  ],
};
const answer = (data: object | '') => answerRequests({ 'customer/7/scores': { data } });

test('the overview shows twelve parts and opens the page with all of them and their themes', async () => {
  answer(scores);
  const showAll = vi.fn();
  render(<PerfectStoreSummary customer={customer} showAll={showAll} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Détail du Perfect Store' }));
  expect(showAll).toHaveBeenCalledOnce();
  expect(screen.getAllByText(/^Partie/)).toHaveLength(12);

  cleanup();
  render(<PerfectStoreDetailPanel customer={customer} />);
  expect((await screen.findAllByText(/^Partie/)).at(-1)?.textContent).toBe('Partie 15');
  expect(screen.getByText('Biscuits')).toBeTruthy();
  expect(screen.queryByText('Perdu')).toBeNull();
});

test('a shop that was never rated says so; one without a score in all shows nothing', async () => {
  answer('');
  render(<PerfectStoreSummary customer={customer} showAll={vi.fn()} />);
  expect(await screen.findByText('Pas de donnée')).toBeTruthy();

  cleanup();
  answer({ scores_part: parts });
  const { container } = render(<PerfectStoreSummary customer={customer} showAll={vi.fn()} />);
  await vi.waitFor(() => expect(container.childElementCount).toBe(0));
});

test('scores in hundredths of a percent read as percent', async () => {
  answer(scores);
  render(<CustomerPerfectStoreScores customer={customer} />);
  expect(await screen.findAllByText('9,05')).toHaveLength(12);
  expect(screen.getByRole('progressbar', { name: 'Partie 1' }).getAttribute('aria-valuenow')).toBe('6');
});

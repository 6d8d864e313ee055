import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '../../../core/translator';
import { CustomerPerfectStoreScores } from './DavelmoreScoreTiles';
import { PerfectStoreDetailPanel } from './PerfectStoreDetailPanel';
import { PerfectStoreSummary } from './PerfectStoreSummary';

const parts = [...Array(15).keys()].map((place) => ({ name: `Partie ${place + 1}`, value: 905, scorePercent: 60 }));
const scores = {
  score: { name: 'Score global', value: 72, compValue: 100 },
  scores_part: parts,
  scores_them: [
    { scorePart: 'Partie 15', name: 'Biscuits', value: 1, compValue: 2 },
    { scorePart: 'Ailleurs', name: 'Perdu', value: 1, compValue: 2 },
  ],
};

test('the overview shows twelve parts and opens the page with all of them and their themes', () => {
  const showAll = vi.fn();
  render(<PerfectStoreSummary scores={scores} showAll={showAll} />);
  fireEvent.click(screen.getByRole('button', { description: 'Détail du Perfect Store' }));
  expect(showAll).toHaveBeenCalledOnce();
  expect(screen.getAllByText(/^Partie/)).toHaveLength(12);

  cleanup();
  render(<PerfectStoreDetailPanel scores={scores} />);
  expect(screen.getAllByText(/^Partie/).at(-1)?.textContent).toBe('Partie 15');
  expect(screen.getByText('Biscuits')).toBeTruthy();
  expect(screen.queryByText('Perdu')).toBeNull();
});

test('a store that was never rated shows a message, and one without a global score nothing', () => {
  render(<PerfectStoreSummary scores={null} showAll={vi.fn()} />);
  expect(screen.getByText('Pas de donnée')).toBeTruthy();

  cleanup();
  const { container } = render(<PerfectStoreSummary scores={{ scores_part: parts }} showAll={vi.fn()} />);
  expect(container.childElementCount).toBe(0);
});

test('scores in hundredths of a percent show as percent', () => {
  const inHundredths = parts.map((part) => ({ ...part, scorePercent: 600 }));
  render(<CustomerPerfectStoreScores scores={{ ...scores, scores_part: inHundredths }} />);
  expect(screen.getAllByText('9,05')).toHaveLength(12);
  expect(screen.getByRole('progressbar', { name: 'Partie 1' }).getAttribute('aria-valuenow')).toBe('6');
});

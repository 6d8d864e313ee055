import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record } from '../../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { enumService } from '../../../core/enums/enumService';
import type { LitigationRecord } from '../litigationRecord';
import { fetchLitigations } from '../litigationRequests';
import { LitigationCard } from './LitigationCard';
import { LitigationList, LitigationSummaryList } from './LitigationList';
import { LitigationSummaryCard } from './LitigationSummaryCard';

const claim = (status: number, fields: Partial<LitigationRecord> = {}): LitigationRecord => ({
  '@href': `/litigation/1,${status}`,
  'id-resource': `1,${status}`,
  'dtb-id': 1,
  'lit-uid': status,
  'cmr-uid': 7,
  'lit-status': status,
  'lit-start-date': '2026-03-01',
  'lit-upd-date': '2026-03-02',
  'lit-end-date': '2026-03-03',
  ...fields,
});

beforeEach(() => {
  vi.spyOn(enumService, 'get').mockReturnValue(new Promise(() => {}));
});

test.each([
  [LitigationCard, claim(2), 'Ouvert depuis le 01/03/2026'],
  [LitigationSummaryCard, claim(2), 'Mis à jour le 02/03/2026'],
  [LitigationCard, claim(3), 'Traité le 02/03/2026'],
  [LitigationCard, claim(3, { 'lit-upd-date': undefined }), 'Traité le 03/03/2026'],
  [LitigationSummaryCard, claim(4), 'Clôturé le 03/03/2026'],
  [LitigationSummaryCard, claim(4, { 'lit-end-date': undefined }), 'Clôturé le 02/03/2026'],
])('a card says since when the claim is in its status (%#)', (Card, litigation, line) => {
  const { container } = renderInApp(<Card litigation={litigation} />);
  expect(container.textContent).toContain(line);
});

test.each([LitigationList, LitigationSummaryList])(
  'claims are grouped by the known statuses, and open below the given customer (%#)',
  (List) => {
    const claims = [claim(999), claim(0), claim(5), claim(2, { 'lit-code': 'R2' })];
    const { opened } = renderInApp(<List litigationList={claims} cmr_uid={8} groupByStatus />);
    expect(screen.getAllByText(/^Réclamations/).map((title) => title.textContent)).toEqual([
      'Réclamations ouvertes (2)',
      'Réclamations annulées (1)',
    ]);
    expect(screen.getAllByRole('link').map((link) => link.textContent)).toEqual(['(10)', 'R2', '(1999)']);
    fireEvent.click(screen.getByText('R2'));
    expect(opened.path).toBe('/customer/8/litigation/1,2');
  },
);

test('on the home screen a card names its customer, and can show its creator by initials alone', async () => {
  answerRequests({ 'customer/7': record({ name: 'Noël & Fils' }) });
  const resource = { '@rel': 'user-data', 'usr-uid': 3, 'first-name': 'Léa', 'last-name': 'Faure' };
  renderInApp(<LitigationSummaryCard litigation={claim(1, { resource })} isHomePage hideUserName />);
  await screen.findByText('Noël & Fils');
  expect(screen.getByRole('img', { name: 'Léa Faure' }).textContent).toBe('LF');
  expect(screen.queryByText('Léa Faure')).toBeNull();
});

test('the claims of all customers are requested without a shelf', async () => {
  const requests = answerRequests({ 'litigation?': list(claim(1)) });
  const page = await fetchLitigations({
    page: 2,
    status: '1',
    sort: '-date',
    condition: 'lit-start-date>=2026-03-01&',
  });
  expect(requests).toEqual([
    'litigation?offset=48&count=24&status=1&sort=-date&lit-start-date>=2026-03-01&format=json',
  ]);
  expect(page).toEqual({ resource: [claim(1)], xTotalCount: 1 });
});

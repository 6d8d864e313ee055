import { expect, test } from 'vitest';
import { answerRequests, list } from '../../../tests/support/unit/answerRequests';
import { fetchLastRealisedVisit } from './eventRequests';

test.each([new Date(2024, 2, 1, 0, 30), '2024-03-01'])(
  'the last visit before %s is looked for up to the day before',
  async (day) => {
    const requests = answerRequests({ 'customer-interaction': list({ 'cll-uid': 5 }) });
    expect(await fetchLastRealisedVisit(7, day)).toEqual({ 'cll-uid': 5 });
    expect(requests[0]).toContain('cll-end-date=2024-02-29');
  },
);

import type { Page } from 'playwright-core';
import { day } from '../../../back-office/sample/days';
import type { Corvia } from '../corvia';
import { copyOf } from '../office';
import { untilSettled } from '../patience';

/** Opens a customer's sheet and waits until it stands still: what comes late would move a button from under the tap. */
export async function openSheet(corvia: Corvia, cmrUid: number): Promise<Page> {
  const page = await corvia.openAt(`/customer/${cmrUid}`);
  await page.getByTestId('next-visit').waitFor();
  await untilSettled(page);
  return page;
}

/** Adds a note of the user's own, on a customer who has no other. */
export function noteOnKey(corvia: Corvia) {
  const [sample] = corvia.office.records.all('note');
  return copyOf(corvia, 'note', sample?.['id-resource'] ?? '', {
    'not-uid': undefined,
    'cmr-uid': 1011,
    'slf-uid': 1,
    'usr-uid': 101,
    subject: 'Clé',
    date: `${day(0)} 08:00:00`,
    '@can-modify': true,
  });
}

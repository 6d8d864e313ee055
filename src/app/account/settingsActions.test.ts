import { expect, test, vi } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { answerOverHttp } from '../../../tests/support/unit/answerOverHttp';
import type { ShelfRecord } from '../../core/records/user';
import { appStore } from '../../core/store/appStore';
import { chooseShelfAtSignIn } from '../../shell/login/currentShelf';
import { switchCurrentShelf } from './settingsActions';

const shelf = (uid: number): ShelfRecord => ({ '@rel': 'shelf', 'slf-uid': uid, name: `Rayon ${uid}` });

test('a shelf chosen in the account wins over the one that the sign-in is still saving', async () => {
  const line = heldBack();
  let stored: string | undefined;
  const requests = answerOverHttp(async ({ body }) => {
    if (requests.length === 1) await line.until;
    stored = JSON.parse(String(body)).resource.value;
    return { status: 200 };
  });
  const signIn = chooseShelfAtSignIn(1, [shelf(1)]);
  const choice = switchCurrentShelf(shelf(2));
  await vi.waitFor(() => expect(requests).not.toEqual([]));
  setTimeout(line.letGo, 20);
  await Promise.all([signIn, choice]);
  expect([stored, appStore.getState().user.selectedShelf['slf-uid']]).toEqual(['2', 2]);
});

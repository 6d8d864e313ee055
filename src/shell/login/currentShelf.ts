import { notify } from '../../core/page/notify';
import type { ShelfRecord } from '../../core/records/user';
import { apiClient } from '../../core/server/apiClient';
import { failureText } from '../../core/server/failureKinds';
import { inTurn } from '../../core/server/inTurn';
import { appStore } from '../../core/store/appStore';
import { setSelectedShelf } from '../../core/store/userSlice';
import { translator } from '../../core/translator';

const variable = 'OT.User.current-shelf';

/**
 * Tells the server on which shelf the user works from now on. Returns the HTTP status: only 200 means done. The request
 * of a sign-in, for which nobody waits, and a choice in the account must not overtake each other.
 */
export async function writeCurrentShelf(shelfId: number): Promise<number> {
  const resource = { '@href': `/variables/${variable}`, '@rel': 'variables', value: String(shelfId), variable };
  const path = `variables/${variable}?format=json`;
  const { status } = await inTurn('current shelf', () =>
    apiClient.apiPostRepeatable(path, { resource }, { statusSuffices: true }),
  );
  return status;
}

/** Chooses the shelf at a sign-in, which goes on whatever the server says: the user is told, and can choose again. */
export async function chooseShelfAtSignIn(shelfId: number, shelves: ShelfRecord[]): Promise<void> {
  try {
    const status = await writeCurrentShelf(shelfId);
    if (status !== 200) notify('error', translator.t('shelf-change-error'));
    const shelf = shelves.find((one) => Number(one['slf-uid']) === shelfId);
    if (shelf) appStore.dispatch(setSelectedShelf(shelf));
  } catch (failure) {
    notify('error', failureText(failure, { failed: translator.t('shelf-change-error') }));
  }
}

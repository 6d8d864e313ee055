/*
 * Starts, opens, changes and closes the session of a user. The start loads the server's settings
 * and texts, then the user's id and record, and puts user and working shelves into the store
 * before it looks for the current shelf. If a shelf is found the session opens on it; otherwise
 * the caller learns that one must be chosen. A new shelf goes to the server first and to the store
 * second.
 */
import { isAxiosError } from 'axios';
import { logError } from '../../core/server/envelope';
import { isLost } from '../../core/server/untilAnswered';
import { connexionManager } from '../connection/connexionManager';
import { assertDefined } from '../programmingError';
import { type BriselDispatch, briselActions } from '../store/briselStore';
import type { BriselShelf } from '../store/editorState';
import { reloadAppLanguage } from '../texts/loadLanguage';
import { filterWorkingShelves, readSingle, readUser } from './recordReaders';
import { loadServerConfig } from './serverConfig';
import { getServerVariable, setServerVariable } from './serverVariables';

/** Thrown when there is no shelf that the user may work on. */
export class NoShelfError extends Error {
  override name = 'NoShelfError';
}

/** Thrown when the server did not take the new current shelf. */
export class ShelfChangeError extends Error {
  override name = 'ShelfChangeError';
}

async function fetchBriselUser(usrUid: number) {
  const { data } = await connexionManager.json.get(`/user/${usrUid}`);
  return readSingle(readUser, data);
}

/** Starts the session of the signed-in user. Returns false when he must still choose a shelf. */
export async function startSession(dispatch: BriselDispatch): Promise<boolean> {
  console.info('starting session');
  try {
    await loadServerConfig();
    await connexionManager.connexion.unlessLeft(reloadAppLanguage());
    const usrUid = await getServerVariable('ot.user.usr-uid');
    // An empty variable is read as undefined, and must stop here before it becomes part of the
    // user's address.
    assertDefined(usrUid, 'variable ot.user.usr-uid not defined');
    const user = await fetchBriselUser(usrUid);
    const shelfList = filterWorkingShelves(user.shelf);
    // Comes before the search for the shelf, so that the list is there to choose from when none is
    // found.
    dispatch(briselActions.sessionStart({ user, shelfList }));

    const shelf = await findCurrentShelf(shelfList);
    // Nothing is written back: the shelf is either the one in the variable or the sole one.
    if (shelf) await openSession(dispatch, shelf, false);
    return shelf !== undefined;
  } catch (error) {
    // A lost request says nothing against the token, so the user need not sign in anew.
    if (isLost(error)) dispatch(briselActions.sessionClose());
    else await closeSession(dispatch).catch(logError);
    // The caller must still hear of the failure: startBriselApp logs it and goes to the root page.
    throw error;
  }
}

async function findCurrentShelf(shelves: BriselShelf[]): Promise<BriselShelf | undefined> {
  if (shelves.length === 0) throw new NoShelfError('user has no working shelf');
  if (shelves.length === 1) return shelves[0];
  const current = await getServerVariable('ot.user.current-shelf');
  // Gives undefined when the variable is not set or names a shelf outside the list, such as 99
  // among 12 and 13.
  return shelves.find((shelf) => shelf['slf-uid'] === current);
}

export async function openSession(dispatch: BriselDispatch, currentShelf: BriselShelf, writesVariable: boolean) {
  // If the write fails, the session does not open.
  if (writesVariable) await writeCurrentShelf(currentShelf);
  dispatch(briselActions.sessionOpen({ currentShelf }));
  console.info('session opened');
}

export async function changeCurrentShelf(dispatch: BriselDispatch, shelf: BriselShelf) {
  await writeCurrentShelf(shelf);
  dispatch(briselActions.setCurrentShelf(shelf));
}

async function writeCurrentShelf(shelf: BriselShelf) {
  try {
    await setServerVariable('ot.user.current-shelf', shelf['slf-uid']);
  } catch (error) {
    // Only a failed request becomes a ShelfChangeError; other errors pass unchanged. The cause is
    // logged because the new error does not carry it.
    if (!isAxiosError(error)) throw error;
    logError(error);
    throw new ShelfChangeError('current shelf not changed');
  }
}

export async function closeSession(dispatch: BriselDispatch) {
  console.info('closing session');
  // Comes first, so that the session is gone from the store even if disconnecting fails.
  dispatch(briselActions.sessionClose());
  await connexionManager.disconnect();
  console.info('session closed');
}

import { logError } from '../../core/server/envelope';
import { failureStatus, isStrayAnswer, isUnanswered } from '../../core/server/failureKinds';
import { signInRefusalKey } from '../../core/session/signInRefusal';
import { connexionManager } from '../connection/connexionManager';
import { briselNotify } from '../controls/BriselToast';
import { ShelfChangeError } from '../session/session';
import { briselTranslate } from '../texts/briselI18n';

class NotConnectedError extends Error {
  override name = 'NotConnectedError';
}

/** Gets a token and nothing else. */
export async function connectUser(user: string, password: string) {
  await connexionManager.connect(user, password);
  if (!connexionManager.connected) throw new NotConnectedError();
}

function knownFailureKey(failure: unknown): string | undefined {
  if (failure instanceof NotConnectedError) return 'connexion-failed';
  if (isStrayAnswer(failure) || failureStatus(failure) === 404) return 'connexion-not-valid-ot-server';
  if (isUnanswered(failure)) return 'connexion-no-response-from-server';
  return failureStatus(failure) === 503 ? 'connexion-max-token-reached' : signInRefusalKey(failure);
}

/** Why a sign-in failed, in the user's words. */
export function signInFailureText(failure: unknown): string {
  const key = knownFailureKey(failure);
  if (key) return briselTranslate(`session:${key}`);
  return failure instanceof Error
    ? briselTranslate('session:connexion-unexpected-error', { error: failure.message })
    : briselTranslate('session:connexion-unexpected-problem', { error: String(failure) });
}

export function tellShelfFailure(failure: unknown) {
  if (failure instanceof ShelfChangeError) briselNotify('error', briselTranslate('session:shelf-change-error'));
  // What is no answer of the server, such as an ended session, has been told by the connection.
  else logError(failure);
}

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

/** Signs the user in at the server. Only gets a token: `startSession` does the rest. */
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

/** The text that tells the user why signing in has failed. */
export function signInFailureText(failure: unknown): string {
  const key = knownFailureKey(failure);
  if (key) return briselTranslate(`session:${key}`);
  return failure instanceof Error
    ? briselTranslate('session:connexion-unexpected-error', { error: failure.message })
    : briselTranslate('session:connexion-unexpected-problem', { error: String(failure) });
}

export function tellShelfFailure(failure: unknown) {
  if (failure instanceof ShelfChangeError) briselNotify('error', briselTranslate('session:shelf-change-error'));
  // Other failures, such as an ended session, are only logged: the connection has already told the user.
  else logError(failure);
}

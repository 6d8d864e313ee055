import { AxiosError } from 'axios';
import { hasHostBridge } from '../connection/hostBridge';
import { isStrayAnswer } from '../server/failureKinds';
import { translator } from '../translator';
import { signInRefusalKey } from './signInRefusal';

/** A sign-in that failed. Its message is the translated text to show. */
export class LoginError extends Error {
  // The message is shown alone, without the kind of error in front.
  override name = '';
}
/** The tablet has no local database yet. */
export class DatabaseMissingError extends LoginError {}
/** The tablet's local database still has to be activated. */
export class DatabaseNotActiveError extends LoginError {}

export function loginErrorOf(failure: unknown): LoginError {
  if (failure instanceof LoginError) return failure;
  if (isStrayAnswer(failure)) return new LoginError(translator.t('connexion-not-valid-ot-server'));
  const refusal = signInRefusalKey(failure);
  if (refusal) return new LoginError(translator.t(refusal));
  if (failure instanceof AxiosError) {
    const known = knownFailure(failure);
    if (known) return known;
  }
  return failure instanceof Error
    ? new LoginError(translator.t('connexion-unexpected-error', { error: failure.message }))
    : new LoginError(translator.t('connexion-unexpected-problem', { error: String(failure) }));
}

function knownFailure({ code, response }: AxiosError): LoginError | undefined {
  if (code === AxiosError.ERR_NETWORK) return new LoginError(translator.t('connexion-no-response-from-server'));
  if (code === AxiosError.ETIMEDOUT) return new LoginError(translator.t('timeout-message'));
  if (response?.status === 404) return new LoginError(translator.t('connexion-not-valid-ot-server'));

  const body = response?.data as { mode?: string } | undefined;
  if (response?.status === 412 && hasHostBridge) {
    return body?.mode === 'Activation'
      ? new DatabaseNotActiveError(translator.t('connexion-mobile-database-not-active'))
      : new DatabaseMissingError(translator.t('connexion-mobile-database-missing'));
  }
}

import { isAxiosError } from 'axios';
import { failureStatus } from '../server/failureKinds';

const refusals = new Map([
  ['invalid_grant-BadCredentials_UnknownError', 'connexion-unknown-error'],
  ['invalid_grant-BadCredentials_InvalidPassword', 'connexion-invalid-password'],
  ['invalid_grant-BadCredentials_InvalidOp', 'connexion-invalid-op'],
  ['invalid_grant-BadCredentials_NotAuthorizedOp', 'connexion-not-authorized-op'],
  ['invalid_grant-BadCredentials_ExpiredPassword', 'connexion-expired-password'],
  ['invalid_grant-BadCredentials_DuplicateEmail', 'connexion-duplicate-email'],
  ['invalid_grant-BadCredentials_UserLocked', 'connexion-user-locked'],
]);

/** Why the server refused a user or his password, as the key under which Corvia and Brisel each have a text. */
export function signInRefusalKey(failure: unknown): string | undefined {
  const response = isAxiosError(failure) ? failure.response : undefined;
  const isJson = String(response?.headers['content-type']).split(';')[0] === 'application/json';
  return response?.status === 400 && isJson ? refusals.get(response.data?.error) : undefined;
}

/**
 * Whether the server refused the user or his password, which must then not be sent again: it could lock him out. Any
 * other failure, such as the 404 or 429 of a server that restarts, says nothing about them.
 */
export const refusesCredentials = (failure: unknown) => [400, 401].includes(failureStatus(failure) ?? 0);

import { randomUUID } from 'node:crypto';
import type { Records, ServerRecord } from './records';

export const SAMPLE_PASSWORD = 'corvia';

/** Why a sign-in is refused, as the app knows the codes. */
type SignInError = 'InvalidOp' | 'InvalidPassword' | 'UserLocked';

/** The users who are signed in, by their tokens, and everybody's password. */
export class Sessions {
  readonly #users = new Map<string, string>();
  readonly #passwords = new Map<string, string>();

  constructor(readonly records: Records) {}

  signIn(login: string, password: string): { token: string } | { error: SignInError } {
    const user = this.records.all('user').find((record) => record.login === login);
    if (!user) return { error: 'InvalidOp' };
    if (user.locked) return { error: 'UserLocked' };
    if (!this.#isPassword(user, password)) return { error: 'InvalidPassword' };
    const token = randomUUID();
    this.#users.set(token, user['id-resource']);
    return { token };
  }

  /** `usr-uid` of the token's user, none when the token is unknown or ended. */
  user(token: string | undefined): string | undefined {
    return token === undefined ? undefined : this.#users.get(token);
  }

  end(token: string): void {
    this.#users.delete(token);
  }

  endAll(): void {
    this.#users.clear();
  }

  changePassword(user: ServerRecord, from: string, to: string): boolean {
    if (!this.#isPassword(user, from)) return false;
    this.#passwords.set(user['id-resource'], to);
    return true;
  }

  #isPassword(user: ServerRecord, password: string): boolean {
    return (this.#passwords.get(user['id-resource']) ?? SAMPLE_PASSWORD) === password;
  }
}

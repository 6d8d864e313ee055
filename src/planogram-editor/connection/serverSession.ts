import { logError } from '../../core/server/envelope';
import { refusesCredentials } from '../../core/session/signInRefusal';
import { hostMessenger } from '../frame/hostMessenger';
import { discardAccessToken, getUserAccessToken } from './tokenRequests';

class SessionExpiredError extends Error {
  override name = 'SessionExpiredError';

  constructor() {
    super('Votre session est expirée. Veuillez vous reconnecter.');
  }
}

export interface SessionOptions {
  serverUrl?: string;
  login?: string;
  accessToken?: string;
  embedded?: boolean;
  delegateToken?: boolean;
  onUpdateToken?: (token?: string) => void;
}

/** Who is signed in at which server, and how a token is got, renewed and given back. */
export abstract class ServerSession {
  /** Lives only in memory. */
  password?: string;
  readonly embedded: boolean;
  /** The host owns the token and renews it. */
  readonly delegateToken: boolean;
  /** The token request on its way, shared by everybody who needs a token meanwhile. */
  setupTokenPending?: Promise<void>;
  private readonly onUpdateToken?: (token?: string) => void;

  private address: string;
  private user?: string;
  private token?: string;
  private stay = new AbortController();

  constructor(options: SessionOptions) {
    this.embedded = options.embedded ?? false;
    this.delegateToken = options.delegateToken ?? false;
    this.onUpdateToken = options.onUpdateToken;
    this.address = options.serverUrl ?? '';
    this.user = options.login;
    this.token = options.accessToken;
  }

  get baseUrl() {
    return this.embedded ? this.address : `${this.address}/v1.1`;
  }

  get serverUrl() {
    return this.address;
  }

  set serverUrl(address: string) {
    if (address !== this.address) this.leave();
    this.address = address;
  }

  get login() {
    return this.user;
  }

  set login(user: string | undefined) {
    if (user !== this.user) this.leave();
    this.user = user;
  }

  get accessToken() {
    return this.token;
  }

  set accessToken(token: string | undefined) {
    this.token = token;
    this.onUpdateToken?.(token);
  }

  /** Fires when the user signs out, or another user or server takes the place of this one. */
  get untilLeft(): AbortSignal {
    return this.stay.signal;
  }

  /** What does not come before the user has left never goes on: it would tell the next user, or send in his name. */
  async unlessLeft<T>(outcome: Promise<T>): Promise<T> {
    const left = this.untilLeft;
    await outcome.catch(() => {});
    return left.aborted ? new Promise(() => {}) : outcome;
  }

  get connected() {
    return this.embedded || Boolean(this.token);
  }

  async connect(user: string, password: string) {
    if (user !== this.user) this.endStay();
    const token = this.forgetToken();
    // First, since a server may allow only so many sessions; its refusal stops nobody.
    if (token) await this.unlessLeft(discardAccessToken(this.baseUrl, token).catch(logError));
    this.user = user;
    this.password = password;
    await this.unlessLeft(this.setupAccessToken());
  }

  /** The token is gone on this side whatever the server answers. */
  async disconnect() {
    if (this.delegateToken) return;
    this.endStay();
    const token = this.forgetToken();
    this.password = undefined;
    if (token) await discardAccessToken(this.baseUrl, token);
  }

  async setupAccessToken() {
    if (!this.embedded && !this.delegateToken) await this.getAccessToken();
  }

  async renewAccessToken() {
    if (this.embedded) return;
    if (this.delegateToken) return this.getAccessToken();
    const { password } = this;
    if (password) {
      try {
        return await this.getAccessToken();
      } catch (failure) {
        // Whoever has signed in anew meanwhile keeps his session.
        if (!refusesCredentials(failure) || (this.password && this.password !== password)) throw failure;
      }
    }
    // A password that was changed on the server is as good as none: sent again, it could lock the user out.
    this.password = undefined;
    this.accessToken = undefined;
    throw new SessionExpiredError();
  }

  private getAccessToken(): Promise<void> {
    if (this.setupTokenPending !== undefined) return this.setupTokenPending;
    const isCurrent = () => this.setupTokenPending === pending;
    const request = this.delegateToken
      ? hostMessenger.renewToken()
      : getUserAccessToken(this.baseUrl, this.user, this.password);
    const pending: Promise<void> = request
      .then((token) => {
        // The address or the user may have changed meanwhile; the token is not for the new one.
        if (isCurrent()) this.accessToken = token;
      })
      .finally(() => {
        if (isCurrent()) this.setupTokenPending = undefined;
      });
    this.setupTokenPending = pending;
    return pending;
  }

  /** Gives back the token that was held. */
  private forgetToken(): string | undefined {
    const token = this.token;
    this.setupTokenPending = undefined;
    if (token) this.accessToken = undefined;
    return token;
  }

  private endStay() {
    this.stay.abort();
    this.stay = new AbortController();
  }

  /** Drops the token at once; the server hears of it in the background, at the address that gave the token. */
  private leave() {
    this.endStay();
    const token = this.forgetToken();
    if (token && !this.delegateToken) discardAccessToken(this.baseUrl, token).catch(logError);
  }
}

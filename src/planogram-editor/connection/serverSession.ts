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

/** The session of one user at one server. Gets, renews and gives back its token. */
export abstract class ServerSession {
  /** Kept only in memory, to renew the token. */
  password?: string;
  readonly embedded: boolean;
  /** True when the host owns the token and renews it. */
  readonly delegateToken: boolean;
  /** The token request under way, shared by all requests that need a token. */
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

  /**
   * Passes on an outcome. When the user leaves first, it never settles: what follows would tell the next user, or send
   * in his name.
   */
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
    // Ends the former session first, since a server may limit their number. Goes on when that fails.
    if (token) await this.unlessLeft(discardAccessToken(this.baseUrl, token).catch(logError));
    this.user = user;
    this.password = password;
    await this.unlessLeft(this.setupAccessToken());
  }

  /** Signs out. Forgets token and password whatever the server answers. */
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
        // Only a refusal ends the session, and not when the user has signed in with another password since.
        if (!refusesCredentials(failure) || (this.password && this.password !== password)) throw failure;
      }
    }
    // Forgets a password that the server refuses: sent again, it could lock the user out.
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
        // Ignores the token when the address or the user has changed since it was asked for.
        if (isCurrent()) this.accessToken = token;
      })
      .finally(() => {
        if (isCurrent()) this.setupTokenPending = undefined;
      });
    this.setupTokenPending = pending;
    return pending;
  }

  /** Forgets the token, and returns it for a last request. */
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

  /** Drops the token when the address or the user changes, and tells its server in the background. */
  private leave() {
    this.endStay();
    const token = this.forgetToken();
    if (token && !this.delegateToken) discardAccessToken(this.baseUrl, token).catch(logError);
  }
}

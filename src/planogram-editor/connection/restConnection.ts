import { type AxiosError, type InternalAxiosRequestConfig, isAxiosError } from 'axios';
import { logError } from '../../core/server/envelope';
import { pathPart } from '../../core/server/urls';
import { briselNotify } from '../controls/BriselToast';
import { hostMessenger } from '../frame/hostMessenger';
import { createHttpClient, type HttpResponse, type Method, type RequestOptions } from './httpClient';
import { JsonRequestView, XmlRequestView } from './requestViews';

export class SessionExpiredError extends Error {
  override name = 'SessionExpiredError';

  constructor() {
    super('Votre session est expirée. Veuillez vous reconnecter.');
  }
}

export interface ConnectionOptions {
  serverUrl?: string;
  login?: string;
  password?: string;
  accessToken?: string;
  embedded?: boolean;
  delegateToken?: boolean;
  onUpdateToken?: (token?: string) => void;
}

type SentRequest = InternalAxiosRequestConfig & { _retry?: boolean };

/** For token requests: neither the hooks of a connection nor its notices. */
const plainClient = createHttpClient();

const bearer = (token: string) => `Bearer ${token}`;

/** A server, the token that it wants, and what to do when it refuses that token. */
export class RestConnection {
  readonly json = new JsonRequestView(this);
  readonly xml = new XmlRequestView(this);
  /** Lives only in memory. */
  password?: string;
  embedded = false;
  /** The host owns the token and renews it. */
  delegateToken = false;
  /** The token request on its way, shared by everybody who needs a token meanwhile. */
  setupTokenPending?: Promise<void>;
  onUpdateToken?: (token?: string) => void;

  private readonly client = createHttpClient();
  private address = '';
  private user?: string;
  private token?: string;

  constructor(options: ConnectionOptions) {
    this.client.interceptors.request.use((request) => this.authorizeRequest(request));
    this.client.interceptors.response.use(undefined, (error) => this.retryAfterUnauthorized(error));
    this.setup(options);
  }

  protected setup(options: ConnectionOptions) {
    this.embedded = options.embedded ?? false;
    this.delegateToken = options.delegateToken ?? false;
    this.serverUrl = options.serverUrl ?? '';
    this.user = options.login;
    this.password = options.password;
    this.token = options.accessToken;
    this.onUpdateToken = options.onUpdateToken;
  }

  get baseUrl() {
    return this.embedded ? this.address : `${this.address}/v1.1`;
  }

  get serverUrl() {
    return this.address;
  }

  set serverUrl(address: string) {
    if (address !== this.address) this.leaveSession();
    this.address = address;
    this.client.defaults.baseURL = this.baseUrl;
  }

  get login() {
    return this.user;
  }

  set login(user: string | undefined) {
    if (user !== this.user) this.leaveSession();
    this.user = user;
  }

  get accessToken() {
    return this.token;
  }

  set accessToken(token: string | undefined) {
    this.token = token;
    this.onUpdateToken?.(token);
  }

  get connected() {
    return this.embedded || Boolean(this.token);
  }

  async connect(user: string, password: string) {
    const token = this.token;
    this.forgetSession();
    // First, since a server may allow only so many sessions; its refusal stops nobody.
    if (token) await this.discardAccessToken(token).catch(logError);
    this.user = user;
    this.password = password;
    await this.setupAccessToken();
  }

  /** The token is gone on this side whatever the server answers. */
  async disconnect() {
    if (this.delegateToken) return;
    const token = this.token;
    this.forgetSession();
    this.password = undefined;
    if (token) await this.discardAccessToken(token);
  }

  async call(method: Method, path: string, body?: unknown, options: RequestOptions = {}): Promise<HttpResponse> {
    const { ignoreErrorNotify = [], ...config } = options;
    console.info(method, path);
    try {
      return await this.client.request({ ...config, method, url: path, data: body });
    } catch (error) {
      const status = isAxiosError(error) ? error.response?.status : undefined;
      if (!status || !ignoreErrorNotify.includes(status)) briselNotify('error', (error as Error).message);
      throw error;
    }
  }

  get(path: string, options?: RequestOptions) {
    return this.call('GET', path, undefined, options);
  }

  post(path: string, body?: unknown, options?: RequestOptions) {
    return this.call('POST', path, body, options);
  }

  /** The address of a picture, which is loaded without our headers and so carries the token itself. */
  imgUrl(path: string): string;
  imgUrl(path: string | undefined): string | undefined;
  imgUrl(path: string | undefined) {
    if (path === undefined) return undefined;
    const query = this.token ? `?access-token=${encodeURIComponent(this.token)}` : '';
    return `${this.baseUrl}/${path.replace(/^\//, '')}${query}`;
  }

  async setupAccessToken() {
    if (!this.embedded && !this.delegateToken) await this.getAccessToken();
  }

  async renewAccessToken() {
    if (this.embedded) return;
    if (!this.delegateToken && !this.password) {
      this.accessToken = undefined;
      throw new SessionExpiredError();
    }
    await this.getAccessToken();
  }

  private getAccessToken(): Promise<void> {
    if (this.setupTokenPending !== undefined) return this.setupTokenPending;
    const isCurrent = () => this.setupTokenPending === pending;
    const request = this.delegateToken ? this.renewDelegateAccessToken() : this.getUserAccessToken();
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

  private renewDelegateAccessToken() {
    return hostMessenger.renewToken();
  }

  private async getUserAccessToken(): Promise<string> {
    if (!this.user || !this.password) throw new Error('cannot get token without user and password');
    const form = new URLSearchParams({ grant_type: 'password', username: this.user, password: this.password });
    const { data } = await plainClient.post(`${this.baseUrl}/token?format=json`, form.toString(), {
      headers: { 'Content-Type': 'application/x-www-form-urlencoded', 'Access-Control-Allow-Origin': '*' },
    });
    if (!data?.access_token) throw new Error('api /token sent no access token');
    return data.access_token;
  }

  private async discardAccessToken(token: string) {
    const headers = { Authorization: bearer(token) };
    await plainClient.post(`${this.baseUrl}/session/${pathPart(token)}/delete`, undefined, { headers });
  }

  private forgetSession() {
    this.setupTokenPending = undefined;
    if (this.token) this.accessToken = undefined;
  }

  /** Drops the token at once; the server hears of it in the background, at the address that gave the token. */
  private leaveSession() {
    const token = this.token;
    this.forgetSession();
    if (token && !this.delegateToken) this.discardAccessToken(token).catch(logError);
  }

  private async authorizeRequest(request: InternalAxiosRequestConfig) {
    if (this.embedded) return request;
    if (!this.token && !this.delegateToken) {
      console.info('request without token, asking for one');
      await this.setupAccessToken();
    }
    if (!this.token) throw new Error('no access token present');
    request.headers.set('Authorization', bearer(this.token));
    return request;
  }

  private async retryAfterUnauthorized(error: AxiosError) {
    const request = error.config as SentRequest | undefined;
    const authorization = request?.headers.get('Authorization');
    if (error.response?.status !== 401 || !request || !authorization || request._retry) throw error;
    // A request that was refused late finds the token renewed already.
    if (!this.token || authorization === bearer(this.token)) await this.renewAccessToken();
    const again: SentRequest = { ...request, _retry: true, baseURL: this.baseUrl };
    return this.client.request(again);
  }
}

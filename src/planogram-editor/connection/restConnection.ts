import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { mayHaveBeenSaved } from '../../core/server/failureKinds';
import { asError } from '../../core/values/asError';
import { briselNotify } from '../controls/BriselToast';
import { briselTranslate } from '../texts/briselI18n';
import { createHttpClient, type HttpResponse, type Method, type RequestOptions } from './httpClient';
import { JsonRequestView, XmlRequestView } from './requestViews';
import { ServerSession, type SessionOptions } from './serverSession';
import { bearer } from './tokenRequests';

type SentRequest = InternalAxiosRequestConfig & { _retry?: boolean; _left?: AbortSignal };

/** For what must not go on: it would tell the next user, or send in his name. */
const never = () => new Promise<never>(() => {});

/** Gives a failed request words that its user understands: notices show a failure's message as it stands. */
function wordFailure(error: AxiosError) {
  const status = error.response?.status ?? 0;
  if (status >= 400) error.message = `${briselTranslate('general:error')} ${status}`;
  if (mayHaveBeenSaved(error)) error.message = briselTranslate('session:no-answer-maybe-saved');
  else if (error.code === AxiosError.ERR_NETWORK)
    error.message = briselTranslate('session:connexion-no-response-from-server');
}

/** Requests to one server: each with the token that the server wants, and once more when it refuses that token. */
export class RestConnection extends ServerSession {
  readonly json = new JsonRequestView(this);
  readonly xml = new XmlRequestView(this);
  private readonly client = createHttpClient();

  constructor(options: SessionOptions) {
    super(options);
    this.client.interceptors.request.use((request) => this.authorizeRequest(request));
    this.client.interceptors.response.use(undefined, (error) => this.retryAfterUnauthorized(error));
  }

  async call(method: Method, path: string, body?: unknown, options: RequestOptions = {}): Promise<HttpResponse> {
    const { ignoreErrorNotify = [], ...config } = options;
    const left = this.untilLeft;
    console.info(method, path);
    try {
      const answer = await this.client.request({ ...config, method, url: path, data: body });
      return left.aborted ? never() : answer;
    } catch (error) {
      if (left.aborted) return never();
      if (error instanceof AxiosError) {
        wordFailure(error);
        if (ignoreErrorNotify.includes(error.response?.status ?? 0)) throw error;
      }
      briselNotify('error', asError(error).message);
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
    const query = this.accessToken ? `?access-token=${encodeURIComponent(this.accessToken)}` : '';
    return `${this.baseUrl}/${path.replace(/^\//, '')}${query}`;
  }

  private async authorizeRequest(request: SentRequest) {
    request._left ??= this.untilLeft;
    if (!this.connected && !this.delegateToken) {
      console.info('request without token, asking for one');
      await this.setupAccessToken();
    }
    if (request._left.aborted) return never();
    if (!this.connected) throw new Error('no access token present');
    if (this.accessToken) request.headers.set('Authorization', bearer(this.accessToken));
    request.baseURL = this.baseUrl;
    return request;
  }

  private async retryAfterUnauthorized(error: AxiosError) {
    const request = error.config as SentRequest | undefined;
    const authorization = request?.headers.get('Authorization');
    const isFinal = error.response?.status !== 401 || request?._retry || request?._left?.aborted;
    if (isFinal || !request || !authorization) throw error;
    // A request that was refused late finds the token renewed already.
    if (!this.accessToken || authorization === bearer(this.accessToken)) await this.renewAccessToken();
    const again: SentRequest = { ...request, _retry: true };
    return this.client.request(again);
  }
}

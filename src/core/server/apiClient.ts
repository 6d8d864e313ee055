import { type AxiosError, isAxiosError } from 'axios';
import { serverUrls } from '../connection/serverUrls';
import { notify } from '../page/notify';
import { apiHeaders } from './apiHeaders';
import { logError } from './envelope';
import { unlessNotFound } from './failureKinds';
import type { ApiResponse, RequestConfig } from './httpClient';
import { sendAgain, sendRequest } from './sendRequest';

const servicePage = '/service-unavailable';

/** Sends requests to the REST API, and reacts in one place when they fail. */
class ApiClient {
  readonly headerConfig = apiHeaders.config;
  private version = '/v1.1/';
  private outages = 0;
  navigate?: (path: string) => unknown;
  /** Statuses that the screen itself deals with. */
  protected readonly leftToCaller = [400, 404, 409, 413];
  /** Statuses that show an error notice and leave the user where he is. */
  protected readonly onlyTold = [403, 500, 501];

  /**
   * With `returnError` the client does not react to a failure, and the promise resolves with it: look at it, or it
   * counts as a success. `headers` of `requestConfig` replace the usual ones.
   */
  apiGet(path: string, returnError?: false, absoluteUrl?: boolean, requestConfig?: RequestConfig): Promise<ApiResponse>;
  apiGet(
    path: string,
    returnError: true,
    absoluteUrl?: boolean,
    config?: RequestConfig,
  ): Promise<ApiResponse | AxiosError>;
  apiGet(path: string, returnError = false, absoluteUrl = false, requestConfig: RequestConfig = {}) {
    return this.send({ method: 'get', url: this.addressOf(path, absoluteUrl), ...requestConfig }, returnError);
  }

  apiPost(
    path: string,
    body?: unknown,
    returnError?: false,
    absoluteUrl?: boolean,
    requestConfig?: RequestConfig,
  ): Promise<ApiResponse>;
  apiPost(
    path: string,
    body: unknown,
    returnError: true,
    absoluteUrl?: boolean,
    requestConfig?: RequestConfig,
  ): Promise<ApiResponse | AxiosError>;
  apiPost(path: string, body?: unknown, returnError = false, absoluteUrl = false, requestConfig: RequestConfig = {}) {
    const url = this.addressOf(path, absoluteUrl);
    return this.send({ method: 'post', url, data: body, ...requestConfig }, returnError);
  }

  /**
   * Sends a POST that does no harm when it is sent twice: a record saved whole, a pricing. Without an answer its
   * failure does not warn that it may have been saved. The client itself never repeats it.
   */
  apiPostRepeatable(path: string, body?: unknown, requestConfig: RequestConfig = {}): Promise<ApiResponse> {
    return this.apiPost(path, body, false, false, { ...requestConfig, repeatable: true });
  }

  /** Posts a deletion; `path` is whole, with its "/delete". Resolves with undefined when the record was gone. */
  apiDelete(path: string): Promise<ApiResponse | undefined> {
    return unlessNotFound(this.apiPostRepeatable(path, undefined, { statusSuffices: true }));
  }

  /** Ends with a slash; paths begin without one. */
  get baseUrl() {
    return serverUrls.baseUrl() + this.version;
  }

  /** Leaves the version out of the paths for the host's embedded server, which has none; puts it back for others. */
  updateBaseUrl(embedded = false) {
    this.version = embedded ? '/' : '/v1.1/';
  }

  setNavigate(navigate: (path: string) => unknown) {
    this.navigate = navigate;
  }

  go(path: string) {
    if (this.navigate) this.navigate(path);
    else console.warn('Navigate not set, ignoring navigation to', path);
  }

  /** Reacts to a failure by its status. Resolves only when the request succeeded at the second try, after a 401. */
  async manageErrors(failure: unknown): Promise<ApiResponse> {
    if (!isAxiosError(failure) || !failure.response) throw failure;
    logError(failure);
    const { status } = failure.response;
    if (status === 401) return sendAgain(failure);
    if (this.leftToCaller.includes(status)) throw failure;

    notify('error', failure.message);
    if (status !== 503) {
      if (!this.onlyTold.includes(status)) this.go('/logout');
    } else if (window.location.pathname !== servicePage && failure.config?.outages === this.outages) {
      // The page opens once for each outage: so "back" leads out of it, and no late failure opens it again.
      this.outages += 1;
      this.go(servicePage);
    }
    throw failure;
  }

  private addressOf = (path: string, absoluteUrl: boolean) => (absoluteUrl ? path : this.baseUrl + path);

  private async send(request: RequestConfig, returnError: boolean): Promise<ApiResponse | AxiosError> {
    try {
      return await sendRequest({ ...this.headerConfig, ...request, outages: this.outages });
    } catch (failure) {
      if (!returnError) return this.manageErrors(failure);
      logError(failure);
      return failure as AxiosError;
    }
  }
}

/** Sends requests to the server's internal path, which serves enumerations and the inbox's configuration. */
class InternalApiClient extends ApiClient {
  protected override readonly onlyTold = [403, 500];

  override get baseUrl() {
    return `${serverUrls.baseUrl()}/internal/`;
  }
}

export const apiClient = new ApiClient();
export const internalApiClient = new InternalApiClient();

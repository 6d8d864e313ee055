import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';

export type ApiResponse = AxiosResponse;

/** Query parameters as pairs, so that a key may repeat. */
type QueryPairs = (readonly [key: string, value: string | number | boolean])[];

export type RequestConfig = AxiosRequestConfig<unknown, QueryPairs>;

const encodePairs = (pairs: QueryPairs) =>
  pairs.map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(value)}`).join('&');

/** Everything that carries the token goes through this client. */
export const httpClient = axios.create({
  // The native app may take over the page's request object.
  adapter: 'xhr',
  timeout: 60_000,
  withXSRFToken: false,
  transitional: { clarifyTimeoutError: true },
  paramsSerializer: { serialize: (pairs) => encodePairs(pairs as QueryPairs) },
  // A text goes out as it is: it may be XML, or a form.
  transformRequest: (body) => (Array.isArray(body) || body?.constructor === Object ? JSON.stringify(body) : body),
});

delete httpClient.defaults.headers.common.Accept;

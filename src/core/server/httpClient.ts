import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';

export type ApiResponse = AxiosResponse;

/** Query parameters as pairs, so that a key may repeat. */
type QueryPairs = (readonly [key: string, value: string | number | boolean])[];

export type RequestConfig = AxiosRequestConfig<unknown, QueryPairs>;

const encodePairs = (pairs: QueryPairs) =>
  pairs.map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(value)}`).join('&');

/** The client for all requests that carry the token. */
export const httpClient = axios.create({
  // The native app may replace the page's `XMLHttpRequest`, so all requests must go through it.
  adapter: 'xhr',
  timeout: 60_000,
  withXSRFToken: false,
  transitional: { clarifyTimeoutError: true },
  paramsSerializer: { serialize: (pairs) => encodePairs(pairs as QueryPairs) },
  // A text goes out as it is: it may be XML, or a form.
  transformRequest: (body) => (Array.isArray(body) || body?.constructor === Object ? JSON.stringify(body) : body),
});

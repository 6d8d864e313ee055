import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';

/** Writes a query. Blanks and plus signs are percent-encoded, and a list repeats its name. */
const queryText = (params: Record<string, unknown>) =>
  Object.entries(params)
    .flatMap(([name, value]) => [value].flat().map((single) => [name, single] as const))
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

/** Sends all requests of the editor. Adds no header of its own, and has no timeout. */
export const httpClient = axios.create({
  // A host may replace `XMLHttpRequest` to carry requests itself.
  adapter: 'xhr',
  withXSRFToken: false,
  headers: { common: { Accept: null } },
  paramsSerializer: { serialize: queryText },
  // Makes an answer that is no valid JSON a failure, instead of a text.
  transitional: { silentJSONParsing: false },
});

/** Reads an answer as XML. The body of a refusal (status 400 and above) stays text. */
export function parseXmlAnswer(text: string, _headers?: unknown, status = 200): Document | string | undefined {
  if (status >= 400) return text;
  return text.trim() === '' ? undefined : parseXml(text);
}

export function parseXml(text: string): Document {
  const document = new DOMParser().parseFromString(text, 'text/xml');
  const fault = document.querySelector('parsererror');
  if (fault) throw new Error(`unreadable XML : ${fault.textContent}`);
  return document;
}

export interface RequestOptions
  extends Pick<
    AxiosRequestConfig,
    'headers' | 'params' | 'repeatable' | 'responseType' | 'statusSuffices' | 'transformResponse'
  > {
  /** Statuses that the caller handles itself, without a notice to the user; 'all' also covers a missing answer. */
  ignoreErrorNotify?: readonly number[] | 'all';
}

export type Method = 'GET' | 'POST';

// The server's answers have no type of their own; each request function names what it reads.
// biome-ignore lint/suspicious/noExplicitAny: see above
export type HttpResponse<T = any> = AxiosResponse<T>;

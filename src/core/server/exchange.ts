import {
  AxiosError,
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponseTransformer,
  isAxiosError,
} from 'axios';
import { hasHostBridge } from '../connection/hostBridge';
import { noteRefusal, noteSave } from '../page/doubleTaps';
import { isHtml, StrayAnswer } from './failureKinds';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Sending this POST twice does no harm, so nobody needs to be warned when it stays without an answer. */
    repeatable?: boolean;
    /** Set when nobody reads the answer, which then need not be JSON: a server may word it as it likes. */
    statusSuffices?: boolean;
    /** How often the service page had opened when this request was sent. */
    outages?: number;
  }
}

/** Sends one request, of Corvia or Brisel. Something else in place of the answer, as a proxy's page, is a failure. */
export async function exchange(client: AxiosInstance, request: AxiosRequestConfig) {
  const isJsonAskedFor = /[?&]format=json(&|$)/.test(client.getUri(request)) && !request.statusSuffices;

  const read: AxiosResponseTransformer = function (body, headers, status = 200) {
    // The tablet app's script makes up a 500 for a POST whose answer was lost. Only that one has no headers.
    if (status === 500 && hasHostBridge && this.method === 'post' && Object.keys(headers).length === 0) {
      throw new AxiosError('The tablet app gave no answer', AxiosError.ERR_NETWORK, this);
    }
    // A download is no text, and passes whatever it holds.
    if (status >= 300 || typeof body !== 'string' || body.trim() === '') return body;
    try {
      return JSON.parse(body);
    } catch {
      if (!isJsonAskedFor && !isHtml(headers.get('content-type'))) return body;
      throw new StrayAnswer('Something else came in place of the answer', AxiosError.ERR_NETWORK, this);
    }
  };
  const readers = [read, request.transformResponse ?? client.defaults.transformResponse ?? []].flat();

  // The button that sent this request must not send it twice, unless the server has refused.
  if (!/^get$/i.test(request.method ?? 'get')) noteSave(request);
  try {
    return await client.request({ ...request, transformResponse: readers });
  } catch (failure) {
    if (isAxiosError(failure) && failure.response) noteRefusal(request);
    throw failure;
  }
}

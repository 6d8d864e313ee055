import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { httpClient } from '../../../src/core/server/httpClient';

export interface SentRequest {
  method: string;
  url: string;
  body: unknown;
  authorization: unknown;
  headers: Record<string, unknown>;
}

interface Reply {
  status: number;
  data?: unknown;
  headers?: Record<string, string>;
}

/**
 * Answers in place of the network, for tests of the client itself; undefined means that no server is reached. Returns
 * the list of requests, which grows as they come.
 */
export function answerOverHttp(answer: (request: SentRequest) => Reply | undefined | Promise<Reply | undefined>) {
  const requests: SentRequest[] = [];
  httpClient.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const headers = config.headers.toJSON();
    const { method = '', url = '', data: body } = config;
    const request = { method, url, body, authorization: headers.Authorization, headers };
    requests.push(request);
    const reply = await answer(request);
    if (config.signal?.aborted) throw new AxiosError('canceled', AxiosError.ERR_CANCELED, config);
    if (!reply) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const response: AxiosResponse = { data: undefined, statusText: '', headers: {}, ...reply, config };
    if (reply.status < 300) return response;
    throw new AxiosError(`Status ${reply.status}`, AxiosError.ERR_BAD_REQUEST, config, undefined, response);
  };
  return requests;
}

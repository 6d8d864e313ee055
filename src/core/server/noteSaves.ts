import type { AxiosError, AxiosInstance } from 'axios';
import { noteRefusal, noteSave } from '../page/doubleTaps';

/** Tells the page of each request that may change something, so that a double tap sends it once. */
export function noteSaves(client: AxiosInstance): AxiosInstance {
  client.interceptors.request.use(
    (request) => {
      if (request.method !== 'get') noteSave(request);
      return request;
    },
    undefined,
    { synchronous: true },
  );
  client.interceptors.response.use(undefined, (failure: AxiosError) => {
    if (failure.response && failure.config) noteRefusal(failure.config);
    return Promise.reject(failure);
  });
  return client;
}

import { vi } from 'vitest';

export interface ReceivedRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string;
}

export type Answer = [status: number, body?: unknown];

/** Answers every request of the page in place of a server, and keeps what it received. */
export function fakeServer(answer: (request: ReceivedRequest) => Answer | Promise<Answer>) {
  const requests: ReceivedRequest[] = [];

  class Request {
    status = 0;
    responseText = '';
    onloadend: (() => void) | undefined = undefined;
    private received: ReceivedRequest = { method: '', url: '', headers: {} };

    open(method: string, url: string) {
      this.received = { method, url, headers: {} };
    }

    setRequestHeader(name: string, value: string) {
      this.received.headers[name] = value;
    }

    getAllResponseHeaders() {
      return '';
    }

    async send(body?: string) {
      const request = { ...this.received, body: body ?? undefined };
      requests.push(request);
      const [status, data = ''] = await answer(request);
      this.status = status;
      this.responseText = typeof data === 'string' ? data : JSON.stringify(data);
      this.onloadend?.();
    }
  }

  vi.stubGlobal('XMLHttpRequest', Request);
  return { requests, urls: () => requests.map(({ method, url }) => `${method} ${url}`) };
}

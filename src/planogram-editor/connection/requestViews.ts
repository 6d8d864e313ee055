import { type HttpResponse, type Method, parseXmlAnswer, type RequestOptions } from './httpClient';

interface Caller {
  call(method: Method, path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse>;
}

/** Sends requests over a connection, and gets every answer in one format. */
abstract class RequestView {
  constructor(private readonly connection: Caller) {}

  protected abstract withFormat(options: RequestOptions): RequestOptions;

  call(method: Method, path: string, body?: unknown, options: RequestOptions = {}) {
    return this.connection.call(method, path, body, this.withFormat(options));
  }

  get(path: string, options?: RequestOptions) {
    return this.call('GET', path, undefined, options);
  }

  post(path: string, body?: unknown, options?: RequestOptions) {
    return this.call('POST', path, body, options);
  }
}

export class JsonRequestView extends RequestView {
  protected override withFormat(options: RequestOptions): RequestOptions {
    return { ...options, params: { ...options.params, format: 'json' }, responseType: 'json' };
  }
}

/** Gets every answer as an XML document, in `data`. */
export class XmlRequestView extends RequestView {
  protected override withFormat(options: RequestOptions): RequestOptions {
    return { ...options, responseType: 'text', transformResponse: parseXmlAnswer };
  }
}

import type { HostAnswer, HostBridge } from './bridge';

const oldXmlHttpRequest = window.XMLHttpRequest;

const notImplemented = 'XMLHttpRequest Android : non implémenté';

/** A POST that travels through the host. */
interface HostPost {
  url: URL;
  headers: Record<string, string>;
  readyState: number;
  status: number;
  response: string;
  responseText: string;
  responseType: XMLHttpRequestResponseType;
  answer?: HostAnswer | null;
}

function decodeBase64String(text: string): string {
  return new TextDecoder().decode(Uint8Array.from(atob(text), (byte) => byte.charCodeAt(0)));
}

/** The address as the log may show it: the log outlives the session, so no token may stand in it. */
function withoutToken({ pathname, search }: URL): string {
  return (pathname + search).replace(/(session\/)[^/?]+/g, '$1***').replace(/(access-token=)[^&]*/g, '$1***');
}

/**
 * A request object that sends POSTs to the page's own origin over the bridge. The host serves the API there, but never
 * sees the body of a POST. All other requests stay the platform's own.
 */
class HostXmlHttpRequest extends oldXmlHttpRequest {
  #post?: HostPost;

  override open(method: string, address: string | URL, ...others: unknown[]) {
    const url = new URL(address, window.location.origin);
    this.#post =
      method === 'POST' && url.origin === window.location.origin
        ? { url, headers: {}, readyState: 1, status: 0, response: '', responseText: '', responseType: '' }
        : undefined;
    super.open(...([method, address, ...others] as [string, string, boolean]));
  }

  override setRequestHeader(name: string, value: string) {
    if (this.#post) this.#post.headers[name] = value;
    else super.setRequestHeader(name, value);
  }

  override send(body?: Document | XMLHttpRequestBodyInit | null) {
    if (this.#post) void this.#sendOverBridge(this.#post, String(body ?? ''));
    else super.send(body);
  }

  override abort() {
    if (this.#post) throw new Error(notImplemented);
    super.abort();
  }

  override overrideMimeType(type: string) {
    if (this.#post) throw new Error(notImplemented);
    super.overrideMimeType(type);
  }

  override getResponseHeader(name: string): string | null {
    if (!this.#post) return super.getResponseHeader(name);
    const headers = Object.entries(this.#post.answer?.headers ?? {});
    return headers.find(([known]) => name && known.toLowerCase() === name.toLowerCase())?.[1] ?? null;
  }

  override getAllResponseHeaders(): string {
    if (!this.#post) return super.getAllResponseHeaders();
    const headers = Object.entries(this.#post.answer?.headers ?? {});
    return headers.map(([name, value]) => `${name}: ${value}\r\n`).join('');
  }

  override get readyState() {
    return this.#post?.readyState ?? super.readyState;
  }

  override get status() {
    return this.#post?.status ?? super.status;
  }

  override get response() {
    return this.#post ? this.#post.response : super.response;
  }

  override get responseText() {
    return this.#post?.responseText ?? super.responseText;
  }

  override get responseType() {
    return this.#post?.responseType ?? super.responseType;
  }

  override set responseType(type) {
    if (this.#post) this.#post.responseType = type;
    else super.responseType = type;
  }

  async #sendOverBridge(post: HostPost, body: string) {
    const { OrlaDisconnected: bridge } = window as unknown as { OrlaDisconnected: HostBridge };
    try {
      post.answer = await bridge.AndroidPost(post.url.href, JSON.stringify(post.headers), body);
      post.status = post.answer?.status ?? 500;
      post.responseText = decodeBase64String(post.answer?.body ?? '');
      post.response = post.responseText;
      post.responseType = 'text';
      console.info('POST', withoutToken(post.url), post.status);
    } catch (reason) {
      post.status = 500;
      post.response = 'Webview post interface problem';
      console.info('POST', withoutToken(post.url), reason);
    }
    post.readyState = 4;
    // When the object has been opened again since, it waits for another answer.
    if (post === this.#post) this.dispatchEvent(new ProgressEvent('loadend'));
  }
}

window.XMLHttpRequest = HostXmlHttpRequest;

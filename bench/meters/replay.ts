import type { Request } from 'playwright-core';
import { inMilliseconds } from '../figures';

/** Sends the same requests again without a browser, one round after the other as far as they depend on each other. */
export async function replay(requests: Request[]): Promise<number> {
  const sent = requests.map((request) => ({
    url: request.url(),
    method: request.method(),
    headers: request.headers(),
    body: request.postData() ?? undefined,
  }));
  return inMilliseconds(async () => {
    for (const { url, ...init } of sent) await (await fetch(url, init)).arrayBuffer();
  });
}

import type { Page } from 'playwright-core';
import { onTestFinished } from 'vitest';
import type { Fields } from '../../back-office/records';
import type { Corvia } from './corvia';
import { untilSettled } from './patience';

/** The records posted to paths with this ending, whatever the answer was, the oldest first. */
export const posted = (corvia: Corvia, path: string): (Fields & { resource: Fields[] })[] =>
  corvia.office.requests
    .filter((request) => request.method === 'POST' && request.path.endsWith(path))
    .map(({ body }) => JSON.parse(body).resource);

/** Gives a function that lists the requests since now. Both first wait until the page has all it wants. */
export async function askedFromNow({ office }: Corvia, page: Page) {
  await untilSettled(page);
  const start = office.requests.length;
  return async () => {
    await untilSettled(page);
    return office.requests.slice(start);
  };
}

/** Changes the client firm for all who sign in from now on, until the test ends. */
export function becomeClient({ office }: Corvia, name: 'NORVANE' | 'DAVELMORE' | 'CALVESSA'): void {
  const client = office.records.find('variables', 'client.name');
  if (!client) throw new Error('The sample names no client');
  const { value } = client;
  client.value = name;
  onTestFinished(() => void Object.assign(client, { value }));
}

/**
 * Copies a record for a test that changes it, since records outlast a test; the copy is gone at its end. A member set
 * to undefined in the record's key is numbered anew.
 */
export function copyOf({ office: { records } }: Corvia, kind: string, id: string, changes: Fields) {
  const { '@href': _href, 'id-resource': _id, ...fields } = records.wanted(kind, id);
  const copy = records.add(kind, { ...fields, ...changes });
  onTestFinished(() => void records.remove(kind, copy['id-resource']));
  return copy;
}

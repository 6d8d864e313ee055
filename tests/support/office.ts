import { onTestFinished } from 'vitest';
import type { Fields } from '../../back-office/records';
import type { Corvia } from './corvia';

/** The records posted to paths that end so, whatever the answer was, the oldest first. */
export const posted = (corvia: Corvia, path: string): (Fields & { resource: Fields[] })[] =>
  corvia.office.requests
    .filter((request) => request.method === 'POST' && request.path.endsWith(path))
    .map(({ body }) => JSON.parse(body).resource);

/** For all who sign in afterwards, until the test ends. */
export function becomeClient({ office }: Corvia, name: 'NORVANE' | 'DAVELMORE' | 'CALVESSA'): void {
  const client = office.records.find('variables', 'client.name');
  if (!client) throw new Error('The sample names no client');
  const { value } = client;
  client.value = name;
  onTestFinished(() => void Object.assign(client, { value }));
}

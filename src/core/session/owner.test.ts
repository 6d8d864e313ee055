import { expect, test, vi } from 'vitest';
import { getConnectionManager } from '../connection/connectionManager';
import { draftNamed, hasDraft } from '../store/drafts';

test('what was typed online is there after the switch to offline mode', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  const connection = await getConnectionManager();
  await connection.setServerUrl('https://server.example');
  draftNamed('note').write('Ask for the key');
  await connection.setMode('offline');
  expect(hasDraft('note')).toBe(true);
});

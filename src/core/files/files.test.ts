import { afterEach, expect, test, vi } from 'vitest';
import { answerOverHttp } from '../../../tests/support/unit/answerOverHttp';
import { dropAuthToken, setAuthToken } from '../session/session';
import { downloadFile } from './files';

afterEach(() => dropAuthToken());

test('a document is fetched with the token and saved under its name', async () => {
  const saved = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    expect(this.download).toBe('facture.pdf');
  });
  setAuthToken('T');
  const requests = answerOverHttp(() => ({ status: 200, data: new Blob(['%PDF']) }));
  await downloadFile({ url: '/v1.1/invoice/7/pdf', filename: 'facture.pdf' });
  expect(requests[0]?.authorization).toBe('Bearer T');
  expect(saved).toHaveBeenCalledOnce();
  await expect(downloadFile({ filename: 'facture.pdf' })).rejects.toThrow('Missing blob or url');
  expect(saved).toHaveBeenCalledOnce();
});

test.each([
  ['rayon.jpg', '<!doctype html>Wi-Fi', false],
  ['rayon.jpg', 'JFIF', true],
  ['offre.HTML', '<!doctype html>Offre', true],
])('%s, which comes as HTML and begins with "%s", is saved: %s', async (filename, content, isSaved) => {
  const saved = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => undefined);
  answerOverHttp(() => ({ status: 200, data: new Blob([content], { type: 'text/html' }) }));
  const [outcome] = await Promise.allSettled([downloadFile({ url: '/v1.1/file', filename })]);
  expect([outcome.status, saved.mock.calls.length]).toEqual(isSaved ? ['fulfilled', 1] : ['rejected', 0]);
});

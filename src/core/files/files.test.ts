import { afterEach, expect, test, vi } from 'vitest';
import { answerOverHttp } from '../../../tests/support/answerOverHttp';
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

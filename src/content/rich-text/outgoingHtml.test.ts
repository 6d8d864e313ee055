import { expect, test, vi } from 'vitest';
import { answerOverHttp } from '../../../tests/support/unit/answerOverHttp';
import { setAuthToken } from '../../core/session/session';
import { outgoingHtml } from './outgoingHtml';

const textWith = (src: string) => ({ type: 'doc', content: [{ type: 'imageResize', attrs: { src } }] });

const here = window.location.origin;
setAuthToken('T');

test.each([
  { shown: 'that the server no longer has', from: here, token: 'T', asked: ['/v1.1/media/7/content?&width=9'] },
  { shown: 'of another site, which must not learn the token,', from: 'https://other.example', token: 'T', asked: [] },
  { shown: 'that somebody else has put into the mail', from: here, token: 'x', asked: [] },
])('a picture $shown keeps its address', async ({ from, token, asked }) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const requests = answerOverHttp(() => ({ status: 404 }));
  const html = await outgoingHtml(textWith(`${from}/v1.1/media/7/content?access-token=${token}&width=9`));
  expect(html).toBe(`<img src="${from}/v1.1/media/7/content?width=9">`);
  expect(requests.map(({ url }) => url.replace(from, ''))).toEqual(asked);
});

test('a text is not sent while the server does not answer for its pictures', async () => {
  answerOverHttp(() => undefined);
  const text = textWith(`${window.location.origin}/v1.1/media/7/content?access-token=T`);
  await expect(outgoingHtml(text)).rejects.toThrow('Pas de réponse du serveur');
});

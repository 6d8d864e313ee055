import { expect, test } from 'vitest';
import { answerRequests, list } from '../../../tests/support/unit/answerRequests';
import { customerLatestPhotoUrl } from './locationRequests';

test('the address of the latest photo is empty when there is no photo', async () => {
  answerRequests({ media: list({ link: [{ '@rel': 'self' }, { '@rel': 'content', '@href': '/media/9/content' }] }) });
  expect(await customerLatestPhotoUrl(7, 'T')).toBe(
    '/v1.1/media/9/content?format=json&convert-options=width:300&access-token=T',
  );
  answerRequests({ media: list() });
  expect(await customerLatestPhotoUrl(7, 'T')).toBe('');
});

/*
 * Drives the media routes over HTTP through one test client and checks how uploads are stored,
 * served, refused, found by queries and chosen as a customer's main picture. The upload helper
 * attaches a picture to customer 1002 unless a test overrides that, so a test names only the
 * members it varies.
 */
import { expect, test } from 'vitest';
import { day } from '../../sample/days';
import { listed, startTestClient } from '../../testClient';

const client = startTestClient();

/**
 * The first three bytes mark a JPEG. The helper below sends them under the name and format of a
 * PNG, so an answer of image/jpeg can only come from the bytes.
 */
const JPEG = Buffer.from([0xff, 0xd8, 0xff, 0xe0, 1, 2, 3]);

const upload = (fields: object = {}) =>
  client.ask('media/', {
    'dbl-name': 'rayon.png',
    'dbl-type': 'png',
    'doc-format': 'image/png',
    'doc-assoc-table': 'CUSTOMER',
    'doc-assoc-uid': 1002,
    'cmr-uid': '1002',
    content: { '@encoding': 'base64', data: JPEG.toString('base64') },
    ...fields,
  });

/**
 * Calls fetch itself, with the token in the query, because the tests compare the raw bytes and the
 * content type.
 */
async function download(path: string) {
  const token = (await client.signIn('demo')).json.access_token;
  const answer = await fetch(`${client.url}/v1.1${path}?access-token=${token}`);
  return [answer.status, answer.headers.get('content-type'), Buffer.from(await answer.arrayBuffer())];
}

const found = async (query: string) => listed(await client.ask(`media?${query}`)).map((one) => one['id-resource']);

test('an upload is served back byte for byte, as what its bytes are, until it is deleted', async () => {
  const { resource } = await upload({ 'dccla-dtb-id': '0', 'dccla-uid': '111' });
  expect(resource).toMatchObject({ 'dccla-uid': 111, 'cmr-uid': 1002, 'usr-uid': 101, context: 'customer' });
  expect(resource).not.toHaveProperty('content');
  const file = `${resource['@href']}/content`;

  // 'AAAA' decodes to three zero bytes. An update takes over only theme, comment and attachment,
  // so the JPEG must still be served.
  await client.ask(`media/${resource['id-resource']}/`, { ...resource, content: { data: 'AAAA' } });
  expect(await download(file)).toEqual([200, 'image/jpeg', JPEG]);
  expect((await fetch(`${client.url}/v1.1${file}`)).status).toBe(401);

  await client.ask(`media/${resource['id-resource']}/delete`, {});
  expect((await download(file))[0]).toBe(404);
});

test('what cannot be kept or may not be changed is refused', async () => {
  const closed = client.office.records.all('customer').find((customer) => customer['@can-media'] === 'false');
  // In the order of the statuses: no bytes, an unknown customer, a customer closed to media, and
  // two sample records that withhold a right.
  const answers = [
    await upload({ content: { data: '' } }),
    await upload({ 'cmr-uid': 9 }),
    await upload({ 'cmr-uid': closed?.['cmr-uid'] }),
    await client.ask('media/1,104/', {}),
    await client.ask('media/1,105/delete', {}),
  ];
  expect(answers.map(({ status }) => status)).toEqual([400, 404, 403, 403, 403]);
});

// The claim belongs to customer 1002 but is attached to litigation 1,7, so the customer filter
// finds it and the customer context does not. Theme ids match as a whole: 11 does not find 111.
test.each([
  ['customer=1002', true],
  ['context=litigation:1,7', true],
  ['context=customer:1002', false],
  ['doc-class-up=0,1', true],
  ['doc-class-up=0,12', false],
  ['dccla-dtb-id=0&dccla-uid=111&fields=+doc-class', true],
  ['dccla-dtb-id=0&dccla-uid=11', false],
  ['dccla-dtb-id=null&dccla-uid=null', true],
])('"%s" finds the picture of a claim under "Biscuits": %s', async (query, isFound) => {
  const claim = { 'doc-assoc-table': 'LITIGATION', 'doc-assoc-dtb-id': 1, 'doc-assoc-uid': 7 };
  const { resource } = await upload({ ...claim, 'dccla-dtb-id': 0, 'dccla-uid': 111 });
  expect((await found(query)).includes(resource['id-resource'])).toBe(isFound);
});

test('the picture named last stands for its customer, also after a later upload', async () => {
  const [first, second] = [await upload(), await upload()].map(({ resource }) => resource['id-resource']);
  // Naming the second and then the first shows that a new choice takes the mark from the former
  // one.
  for (const id of [second, first]) await client.ask(`norvane-main-media?doc-id=${id}&cmr-uid=1002`, {});
  await upload();
  expect(await found('context=customer:1002&doc-nature=1')).toEqual([first]);
  expect(await download('/customer/1002/default-image')).toEqual([200, 'image/jpeg', JPEG]);
});

test('the sample fills three pages of the library, and has pictures of visits', async () => {
  expect((await found(`context=customer&doc-creation-date>=${day(-30)}`)).length).toBeGreaterThan(30);
  expect(await found('customer=1001&context=customer-interaction')).not.toEqual([]);
});

// @vitest-environment node
import { describe, expect, test } from 'vitest';
import { createBackOffice } from './backOffice';
import { toList } from './lists';
import type { Fields } from './records';
import { listed, startTestClient } from './testClient';

/**
 * All tests below share this one client, and through `client.office` they also reach behind the
 * API to end tokens, delay answers or make them fail.
 */
const client = startTestClient();

describe('a session', () => {
  // The third column is only the end of the expected text: `nobody` must get status 400 with
  // `invalid_grant-BadCredentials_InvalidOp`. The first and last rows send the same password, so
  // their errors can differ only because of the login.
  test.each([
    ['nobody', 'corvia', 'InvalidOp'],
    ['demo', 'wrong', 'InvalidPassword'],
    ['bloque', 'corvia', 'UserLocked'],
  ])('refuses %s with %s', async (login, password, error) => {
    const { status, json } = await client.signIn(login, password);
    expect([status, json.error]).toEqual([400, `invalid_grant-BadCredentials_${error}`]);
  });

  test('that the office has ended answers the next request with 401', async () => {
    // This first 200 proves that the token was good, so the 401 below can come only from
    // `endTokens`.
    expect((await client.ask('user/101')).status).toBe(200);
    client.office.endTokens();
    expect((await client.ask('user/101')).status).toBe(401);
  });

  test('keeps a shelf for each user', async () => {
    await client.ask('variables/OT.User.current-shelf?format=json', { value: '2' });
    // Written as `OT.User`, read as `ot.user`: the case of a variable's name must not matter. The
    // second sign-in then reads the same name as another user and must not see the 2.
    expect((await client.ask('variables/ot.user.current-shelf')).resource).toMatchObject({ value: '2' });
    await client.signIn('rayons');
    expect((await client.ask('variables/OT.User.current-shelf')).resource).toMatchObject({ value: '' });
  });
});

describe('a write', () => {
  test('a contact is created with its customer, changed and deleted', async () => {
    // Both numbers go out as text, but the link must come back with `slf-uid` as the number 1 and
    // with the customer's name filled in from record 1001.
    const link = { 'slf-uid': '1', 'cmr-uid': '1001' };
    const sent = { 'last-name': 'Essai', 'cmr-shelf': link };
    const { resource: created } = await client.ask('contact?fields=+cmr-shelf', sent);
    expect(created['cmr-shelf']).toMatchObject({ 'slf-uid': 1, 'cmr-name': "L'Épicerie Noël & Fils" });

    const path = `contact/${created['id-resource']}`;
    await client.ask(path, { ...created, 'last-name': 'Autre' });
    // The search says `autre` while the record says `Autre`, so it has to ignore case, and
    // `cmr-uid` has to match through the contact's link. One match travels as an object, not as an
    // array, hence the direct comparison.
    const found = await client.ask('contact?last-name=autre&cmr-uid=1001&deleted=0');
    expect(found.resource.resource).toMatchObject({ 'id-resource': created['id-resource'] });

    await client.ask(`${path}/delete`, {});
    expect((await client.ask(path)).status).toBe(404);
  });

  test('a copy sent as new takes no other record’s place', async () => {
    const { resource: customer } = await client.ask('customer/1001');
    // The copy still carries `cmr-uid` 1001. It has to get another number, and the original has to
    // keep its name, or creating would have overwritten it.
    const { resource: copy } = await client.ask('customer', { ...customer, name: 'Copie' });
    expect(copy['cmr-uid']).not.toBe(1001);
    expect((await client.ask('customer/1001')).resource.name).toBe(customer.name);
  });

  test('a customer list holds exactly the customers sent, whether one, several or none', async () => {
    const { resource: created } = await client.ask('customer-bag', { name: 'Essai' });
    // The same bag is written three times, so each write must replace the former list: [1001],
    // then [1002, 1003], then []. `toList` brings the three shapes on the wire to one before the
    // numbers are compared.
    for (const customers of [{ 'cmr-uid': 1001 }, [{ 'cmr-uid': 1002 }, { 'cmr-uid': 1003 }], undefined]) {
      const stored = await client.ask(`customer-bag/${created['id-resource']}`, { resource: customers });
      const numbers = (value: unknown) => toList(value).map((customer) => customer['cmr-uid']);
      expect(numbers(stored.resource.resource)).toEqual(numbers(customers));
    }
  });

  test('a newly declared stratum takes over from the former one of its family only', async () => {
    const read = async () => listed(await client.ask('customer-category?cmr-uid=1001&slf-uid=1'));
    const declared = (strata: Fields[]) => strata.filter((stratum) => stratum.declared).map(({ id }) => id);
    const before = await read();
    const former = before.find((stratum) => stratum.declared);
    // The successor must share `prdfa-uid` with the declared stratum, since only within one family
    // does a declaration push out another.
    const next = before.find((one) => one['prdfa-uid'] === former?.['prdfa-uid'] && !one.declared);

    await client.ask(`customer-category/${next?.['id-resource']}`, { ...next, declared: true });
    // With a and b declared and c taking over from a, the expected result is c and b. Sets are
    // compared because the order of the list does not matter here.
    const others = declared(before).filter((id) => id !== former?.id);
    expect(new Set(declared(await read()))).toEqual(new Set([next?.id, ...others]));
  });
});

describe('a test', () => {
  test('makes an answer fail, so many times, and sees what was asked', async () => {
    client.office.fail('GET /v1.1/retailer', { status: 503, times: 1 });
    // `times: 1` is used up by this request, so the same request right after it gets its normal
    // answer.
    expect((await client.ask('retailer?count=1')).status).toBe(503);
    expect((await client.ask('retailer?count=1')).status).toBe(200);
    expect(client.office.requests.at(-1)).toMatchObject({ method: 'GET', path: '/v1.1/retailer', query: 'count=1' });
  });

  test('holds an answer until it lets it go', async () => {
    let release = () => {};
    // A promise runs its executor at once, so `release` already holds the real function when the
    // delay is set.
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    client.office.delay(/retailer/, released);
    let isAnswered = false;
    const answer = client.ask('retailer?count=1').then(() => {
      isAnswered = true;
    });
    // This request does not match the pattern and makes a full round trip, which gives the
    // retailer answer time to arrive if nothing held it. Without it, `isAnswered` would be false
    // simply because too little time had passed.
    await client.ask('customer-type');
    expect(isAnswered).toBe(false);
    release();
    await answer;
  });
});

test('a page of another origin may ask with its headers and read the totals', async () => {
  // A browser sends its preflight without a token, so OPTIONS has to succeed before any session is
  // looked up.
  const { status, headers } = await fetch(`${client.url}/v1.1/customer`, { method: 'OPTIONS' });
  expect(status).toBe(200);
  expect(headers.get('access-control-allow-headers')).toMatch(/Ot-User-Agent.*Authorization/);
  expect(headers.get('access-control-expose-headers')).toBe('x-total-count');
});

test('no browser may take what a user has sent for a script of the page', async () => {
  // The status is left unchecked, as this request carries no token; the header has to be there
  // whatever the answer is. With `nosniff` a browser refuses to run a response as a script unless
  // its type is a script type.
  const { headers } = await fetch(`${client.url}/v1.1/message`);
  expect(headers.get('x-content-type-options')).toBe('nosniff');
});

test('the sample data is the same at every start', () => {
  const everything = () => {
    const { records } = createBackOffice();
    return ['customer', 'contact', 'note', 'customer-interaction', 'product'].map((name) => records.all(name));
  };
  // Two offices are built one after the other and compared in depth, so a random value in these
  // sample records would fail here.
  expect(everything()).toEqual(everything());
});

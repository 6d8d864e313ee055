// @vitest-environment node
import { expect, test } from 'vitest';
import { toList } from '../lists';
import { listed, startTestClient } from '../testClient';

const office = startTestClient();

// The queries go into the address as they stand, so decoding is tested too.
// "100%20%25%25%20Bio%25" becomes "100 %% Bio%", whose pieces "100 ", "" and " bio" are found in
// turn, the name's own "%" falling under a wildcard. In "C00100%&" no hex digits follow the "%",
// so it survives decoding.
test.each([
  ['finds a part of a name in any case', 'name=%25ÉPICERIE%20no%C3%ABl%25', ["L'Épicerie Noël & Fils"]],
  ['finds an accented name typed without accents', 'name=%25epicerie%20noel%25', ["L'Épicerie Noël & Fils"]],
  ['finds an "&" that is encoded', 'name=%25No%C3%ABl%20%26%20F%25', ["L'Épicerie Noël & Fils"]],
  ['finds a "%" of the name', 'name=100%20%25%25%20Bio%25', ['100 % Bio Grenoble']],
  ['keeps a bare "%" as a wildcard', 'code=C00100%&sort=name&count=1', ['100 % Bio Grenoble']],
  [
    'takes a repeated key as any of the values',
    'code=C001003&code=C001001&sort=-name',
    ["L'Épicerie Noël & Fils", '100 % Bio Grenoble'],
  ],
  [
    'compares with a sign in the key, the bound included',
    'cmr-uid%3E=1002&cmr-uid<=1002',
    ['Halles Bellerive Lyon Part-Dieu'],
  ],
  ['finds nobody by a code that nobody has', 'code=9999999999', []],
  ['leaves out who left the shelf', 'slf-uid=1&code=C001007', []],
  ['takes values in quotes', "code='C001003'", ['100 % Bio Grenoble']],
])('a query %s', async (_what, query, expected) => {
  // `deleted=0` also matches records that lack the flag, since an unset value counts as off.
  const found = await office.ask(`customer?fields=+cmr-shelf&deleted=0&is-customer=1&${query}&format=json`);
  expect(listed(found).map((customer) => customer.name)).toEqual(expected);
});

test('one match comes as an object, several as an array, none not at all, with the total in a header', async () => {
  const all = await office.ask('customer?slf-uid=1&count=24');
  const total = Number(all.total);
  expect(all.resource.resource).toHaveLength(24);
  expect(total).toBeGreaterThan(1000);

  // The offset total - 1 leaves one record for the page, so `resource` holds the object itself,
  // while the total still counts all matches.
  const last = await office.ask(`customer?slf-uid=1&count=24&offset=${total - 1}`);
  expect(last.resource.resource).toMatchObject({ '@rel': 'customer' });
  expect(last.total).toBe(String(total));

  const none = await office.ask('customer?code=9999999999');
  expect([none.json, none.total]).toEqual([{ resource: {} }, '0']);
});

test('a list is sorted by related records, and by a second field where the first is equal', async () => {
  const query = 'slf-uid=1&prospect=0&fields=+cmr-shelf&sort=-potential.weight,+name&count=300';
  const rows = listed(await office.ask(`customer?${query}`)).map((customer) => {
    // The weight is not a member of the customer but sits inside the embedded `cmr-shelf`, which
    // is why the query adds that relation.
    const link = toList(customer.resource).find((related) => related['@rel'] === 'cmr-shelf');
    return { weight: Number(toList(link?.resource)[0]?.weight), name: String(customer.name) };
  });
  const { compare } = new Intl.Collator('fr');
  // The expected order uses the same French collation as `sorted`; a plain comparison of
  // characters would put "É" after "Z".
  expect(rows).toEqual([...rows].sort((a, b) => b.weight - a.weight || compare(a.name, b.name)));
  // An empty list would pass the comparison above, so this shows that rows came back with their
  // weights.
  expect(rows[0]?.weight).toBe(5);
});

test('"Me" is the signed-in user', async () => {
  const visits = listed(await office.ask('customer-interaction?usr-uid=Me&count=50'));
  // The set must hold exactly 101, so an empty answer fails as well as a visit of somebody else.
  expect(new Set(visits.map((visit) => visit['usr-uid']))).toEqual(new Set([101]));
});

test('`fields` adds relations with "+", restricts without it, and an unknown relation is refused', async () => {
  // One "+" is bare and the other encoded; both arrive as "+", because `decodeText` does not turn
  // it into a space.
  const full = (await office.ask('customer/1001?fields=+cmr-type,%2Bcustomer-addresses')).resource;
  expect(toList(full.resource).map((related) => related['@rel'])).toEqual(['cmr-type', 'cmr-info']);
  expect(full['customer-addresses']).toHaveLength(2);

  const short = (await office.ask('customer/1001?fields=code')).resource;
  expect(short).toMatchObject({ code: 'C001001', '@can-order': 'true' });
  expect(short).not.toHaveProperty('name');

  expect((await office.ask('customer/1001?fields=+nothing-known')).status).toBe(400);
});

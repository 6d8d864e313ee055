/*
 * Builds the sample store checks, each with its header and its lines filled in as if somebody had
 * gone along the shelf. `check` takes the blank lines from `firstLines`, thins them out and adds
 * drawn answers; `shelfLengths` then measures the families for two of the finished checks.
 * Families and products must already be in `records`. Each check has a generator of its own, made
 * from its `uid`, so a change to one check does not disturb the draws of another.
 */
import type { Fields, Records } from '../../records';
import { firstLines } from '../../resources/collections/collectionLines';
import { MODELS } from '../../resources/collections/collectionTypes';
import { sampleInventory } from '../claims/tickets';
import { day } from '../days';
import { type Random, randomFrom } from '../random';
import { SHELVES } from '../shelves';
import { COLLEAGUE, DEMO } from '../team';

/** The store check whose sales plan the server cannot print. */
export const CHECK_WITHOUT_TEMPLATE = '1,7010';

/** Whether the line is of a product that waits to be scanned. */
const isForScans = (line: Fields) => String(line['prd-code']).startsWith('BV190');

/**
 * Shared by the drawn facings and by the room that `shelfLengths` reserves, so that the shelf
 * stays long enough if this number changes.
 */
const MOST_FACINGS = 6;

function onShelf(random: Random): Fields {
  // A product that is not on the shelf has no facings and no other answers.
  if (random.percent(15)) return { value1: 0, value3: 0 };
  const isOut = random.percent(12);
  // `value10` is drawn only for a product that is out. The prices in `value4` run from 1.99 to
  // 7.99 and end in 9: a draw of 20 gives (200 - 1) / 100.
  return {
    value1: 1,
    value5: Number(isOut),
    value10: isOut ? random.between(0, 3) : null,
    value3: random.between(1, MOST_FACINGS),
    value4: (random.between(20, 80) * 10 - 1) / 100,
    value6: random.percent(25) ? random.between(0, 2) : null,
    value7: random.pick([0, 10, 1, 2, 3]),
    value15: random.percent(15) ? random.between(1, 3) : null,
  };
}

/** The first lines of a check in progress: together they show every state, so that none is far to seek. */
const FIRST_STATES: Fields[] = [
  { value1: 1, value5: 0, value3: 4, value4: 2.99, value6: 0, value7: 2, value15: 1 },
  { value1: 0, value3: 0 },
  { value1: 1, value5: 1, value10: 1, value3: 2, value4: 4.49, value7: 1 },
  {},
];

const ofFamily = (random: Random): Fields => ({
  value1: 1,
  value3: random.between(1, 5),
  value8: random.pick([30, 45, 62.5, 100, 133]),
});

/**
 * Shelf lengths in metres for the first `departments` top-level families and for every family below them. A parent's
 * length is the sum of its children's.
 */
function shelfLengths(
  { uid, lines }: { uid: number; lines: Fields[] },
  records: Records,
  departments: number,
): Fields[] {
  const families = records.all('product-family');
  const products = lines.map((line) => records.find('product', line['prd-code']));
  const random = randomFrom(uid);
  // Room for the most facings of the checked products, and some for the competitors': no share passes 100 %.
  const ownLength = (family: Fields) => {
    const own = products.filter((product) => product?.['product-family'] === family['id-resource']);
    const millimetres = own.reduce((total, product) => total + Number(product?.width) * MOST_FACINGS, 0);
    // Works in quarters of a metre: two products 100 mm wide need 2 × 100 × 6 = 1,200 mm, which is
    // 5 quarters, and with 3 more drawn the family gets 2 m. A family without checked products
    // still gets at least half a metre, so no length is zero.
    return (Math.ceil(millimetres / 250) + random.between(2, 6)) / 4;
  };
  // Goes down to the lowest families first and adds up on the way back. Each call returns the
  // family itself as first element, followed by all those below it; the sum relies on that place,
  // or it would count grandchildren twice.
  const measured = (family: Fields): Fields[] => {
    const below = families.filter((child) => child['prdfa-up-uid'] === family['prdfa-uid']).map(measured);
    const sum = below.reduce((total, [child]) => total + Number(child?.length), 0);
    const own = {
      '@rel': 'families',
      'id-resource': `${family['prdfa-uid']},${uid}`,
      'prdfa-uid': family['prdfa-uid'],
      'prdfa-dtb-id': 1,
      'prd-dtb-id': 1,
      'cln-dtb-id': 1,
      'cln-uid': uid,
      length: sum || ownLength(family),
    };
    return [own, ...below.flat()];
  };
  return families
    .filter((family) => family.level === 0)
    .slice(0, departments)
    .flatMap(measured);
}

export function sampleCollections(records: Records): Fields[] {
  // `more` replaces fields of the header, and `keep` chooses which of the blank lines the check
  // retains.
  const check = (uid: number, daysAgo: number, status: number, more: Fields = {}, keep = (all: Fields[]) => all) => {
    const head = {
      'dtb-id': 1,
      uid,
      date: day(-daysAgo),
      status,
      'cmr-uid': 1001,
      'slf-uid': SHELVES.grocery,
      'brd-uid': 1,
      'clntp-uid': MODELS.products,
      'usr-uid': DEMO,
      note: '',
      ...more,
    };
    const random = randomFrom(uid);
    const measure = more['clntp-uid'] === MODELS.families ? ofFamily : onShelf;
    // The lines are requested as of today, even for an old check, whose own date stays in `head`.
    // Products meant for scanning are taken out, so that they are not yet in the check when they
    // are scanned.
    const blank = keep(firstLines({ ...head, date: day(0) }, records).filter((line) => !isForScans(line)));
    // A check of status 0 is filled in halfway: of 12 lines the first six get answers. On a
    // product check the first four take `FIRST_STATES`, whose empty last entry deliberately leaves
    // its line untouched; `{}` counts as true, so nothing is drawn in its place.
    const lines = blank.map((line, index) => {
      if (status !== 0) return { ...line, ...measure(random) };
      if (index >= blank.length / 2) return line;
      return { ...line, ...((measure === onShelf && FIRST_STATES[index]) || measure(random)) };
    });
    return { ...head, lines };
  };
  const byFamily = { 'clntp-uid': MODELS.families };
  const long = { 'cmr-uid': 1002, 'brd-uid': 4 };
  const current = check(7001, 0, 0, {
    note: 'Rayon réimplanté la semaine dernière.\nVoir le chef de rayon pour la tête de gondole.',
  });
  // Lacks the sixth line of the current check, so the two cannot be matched line by line. Checks
  // 7003 and 7004 differ likewise: the older one begins a family later.
  const previous = check(7002, 30, 2, {}, (all) => all.toSpliced(5, 1));

  // Lengths are added once the lines exist, since they depend on the products in them. The current
  // check has them for two departments, the previous one for five.
  return [
    { ...current, families: shelfLengths(current, records, 2) },
    { ...previous, families: shelfLengths(previous, records, 5) },
    check(7003, 2, 0, byFamily, (all) => all.slice(0, 12)),
    check(7004, 32, 2, byFamily, (all) => all.slice(1, 12)),
    check(7005, 8, 1, { 'brd-uid': 2 }),
    check(7006, 380, 3, { 'brd-uid': 3 }),
    check(7007, 4, 0, { 'brd-uid': 3, 'usr-uid': COLLEAGUE }),
    check(7008, 6, 0, { 'brd-uid': 2 }, () => []),
    check(7010, 0, 0, long),
    check(7011, 28, 2, long),
    sampleInventory(MODELS.inventory),
  ];
}

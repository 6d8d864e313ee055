/*
 * Generates 1,500 shops, adds the other customers and links them all to their shelves. `shop`
 * first draws a complete record, lets the entry of `REMARKABLE_CUSTOMERS` for that place replace
 * fields of it, and only then derives the type, mail and web address from the final name. One
 * generator and one naming function pass through all the shops in order, so each shop depends on
 * those before it.
 */
import type { Fields, ServerRecord } from '../../records';
import { plainLetters, samplePhone, somebody } from '../people';
import { type Random, randomFrom } from '../random';
import { STREETS, TOWNS } from '../towns';
import { deliveryChannels } from './deliveryChannels';
import { OPENING_HOURS } from './openingHours';
import { otherCustomers } from './otherCustomers';
import { shopNamesWithoutTwins } from './rareNames';
import { CUSTOMER_WITH_CHANNELS, CUSTOMER_WITHOUT_CITY, REMARKABLE_CUSTOMERS } from './remarkableCustomers';
import { shelfLinks } from './shelfLinks';

/**
 * With numbers counting from 1001, the shops take 1001 to 2500.
 */
const SHOPS = 1500;

/** Types of shops, from the largest to the smallest. */
const SHOP_TYPES = [1, 2, 2, 3, 3, 3, 4, 4, 5, 6];

/** How the names of independent shops begin; their owner's name follows. */
const SIGNS = ['Épicerie', 'Primeurs', 'Boulangerie', 'Le Panier', 'Chez', "L'Atelier", 'Terroirs'];

/**
 * The first match wins, so the order matters: a name with "Bio" in it is type 3 even if it begins
 * with "Super ".
 */
const TYPES_BY_WORD: [RegExp, number][] = [
  [/Boulangerie|Pâtisserie/, 5],
  [/Épicerie|Cave|Traiteur/, 4],
  [/Primeurs|Bio/, 3],
  [/^Super /, 2],
  [/^Halles /, 1],
];

/** The shop's type: the one that its name tells, or else the drawn one. No bakery is a hypermarket. */
const typeByName = (name: string, drawn: number) => TYPES_BY_WORD.find(([word]) => word.test(name))?.[1] ?? drawn;

/**
 * A chain's shop is called after the chain and its town, an independent one after a sign and its
 * owner: by first name after "Chez", otherwise by last name. A null `cmrch-uid` marks the
 * independent shop, and `shop` relies on it when it settles the name.
 */
function identity(random: Random, retailers: readonly ServerRecord[]): Fields {
  const [city, zip] = random.pick(TOWNS);
  const owner = somebody(random);
  const chain = random.percent(65) ? random.pick(retailers) : undefined;
  const sign = random.pick(SIGNS);
  return {
    name: chain
      ? `${chain.name} ${city}`
      : `${sign} ${sign === 'Chez' ? owner.firstName : owner.lastName}${random.percent(10) ? ' & Fils' : ''}`,
    'cmrch-uid': chain?.['cmrch-uid'] ?? null,
    city,
    zip,
  };
}

/**
 * `7 - type` makes the larger types earn more: a draw of 10,000 gives 60,000 for type 1 and 10,000
 * for type 6. Last year lies between 75 % and 125 % of the turnover, and is worked out from it
 * even where `ca` is shown as 0.
 */
function business(random: Random, type: number): Fields {
  const turnover = random.between(2_000, 90_000) * (7 - type);
  const lastYear = Math.round(turnover * (0.75 + random.between(0, 50) / 100));
  return {
    ca: random.percent(8) ? 0 : turnover,
    'ca-1': lastYear,
    'ca-a1': Math.round(lastYear * 1.2),
    'shelf-length': random.percent(12) ? null : random.between(20, 100),
    surface: random.between(60, 900) * (7 - type),
  };
}

/** Planned and made visits, for shops whose coverage is followed. */
function coverage(random: Random): Fields {
  const planned = random.between(2, 12);
  const made = random.between(0, planned);
  return { R: made, T: planned, RT: Math.round((made / planned) * 1000) / 10 };
}

type Naming = ReturnType<typeof shopNamesWithoutTwins>;

function shop(index: number, random: Random, retailers: readonly ServerRecord[], ownName: Naming): Fields {
  const uid = 1001 + index;
  const type = random.pick(SHOP_TYPES);
  // Every thirtieth shop is a prospect, the first being 1030.
  const isProspect = index % 30 === 29;
  // The rights are the texts "true" and "false", not booleans. Each is refused to the multiples of
  // a different prime, so that shops mostly lack one right at a time: 1015 = 29 × 35 cannot order,
  // 1023 = 31 × 33 cannot be called.
  const right = (exceptEach: number) => String(uid % exceptEach !== 0);
  // Later spreads win: the null score replaces the one from `business`, and the remarkable
  // customer's fields replace whatever was drawn. Those are looked up by place from 0, not by
  // `cmr-uid`.
  const shop: Fields = {
    'cmr-uid': uid,
    code: `C${String(uid).padStart(6, '0')}`,
    ...identity(random, retailers),
    'cmrtp-uid': type,
    'address-1': `${random.between(1, 140)} ${random.pick(STREETS)}`,
    'address-2': random.percent(10) ? 'Centre commercial du Lac' : '',
    'address-3': '',
    state: '',
    'country-code': 'FR',
    country: 'France',
    phone: samplePhone(random),
    fax: '',
    'lng-iso-code': 'fr',
    note: random.percent(20) ? 'Livraison par la cour, avant 10 h.\nDemander la clé au rayon.' : '',
    'info-a2': '',
    'info-a3': '',
    'info-n2': random.between(0, 1),
    'itva-code': `FR00${String(uid).padStart(9, '0')}`,
    siret: `000${String(uid).padStart(11, '0')}`,
    'lsa-code': '',
    ...business(random, type),
    // `shelf-length` holds the perfect-store score; every ninth shop, and some others, were never rated.
    ...(uid % 9 === 0 && { 'shelf-length': null }),
    prospect: isProspect ? 1 : 0,
    'is-customer': 1,
    'is-supplier': 0,
    'is-internal': 0,
    deleted: false,
    'can-tva': 1,
    'list-manager': false,
    status: isProspect ? '100' : '',
    ...OPENING_HOURS[random.percent(8) ? 'none' : type <= 2 ? 'supermarket' : 'village'],
    '@can-call': right(31),
    '@can-collect': right(37),
    '@can-contact': right(41),
    '@can-media': right(43),
    '@can-order': right(29),
    '@can-plano': right(47),
    '@can-modify': true,
    '@can-delete': false,
    ...(!isProspect && random.percent(10) && coverage(random)),
    ...(uid === CUSTOMER_WITHOUT_CITY && { city: '' }),
    ...REMARKABLE_CUSTOMERS[index],
  };
  // Must come after the record is complete, since a remarkable customer may bring his own name,
  // and before the lines below, which all build on the name.
  shop.name = ownName(String(shop.name), shop['cmrch-uid'] !== null);
  // A type set for a remarkable customer goes before the one told by the name, and that before the
  // drawn one.
  shop['cmrtp-uid'] = REMARKABLE_CUSTOMERS[index]?.['cmrtp-uid'] ?? typeByName(String(shop.name), type);
  const site = `${plainLetters(String(shop.name))}.example`;
  shop['registered-name'] = `${String(shop.name).toUpperCase()} SARL`;
  // Keeps an address that a remarkable customer brought, even an empty one. `registered-name` and
  // `web-site`, by contrast, are set anew for every shop.
  shop.email ??= `contact@${site}`;
  shop['web-site'] = random.percent(40) ? `www.${site}` : '';
  return shop;
}

export function sampleCustomers(retailers: readonly ServerRecord[]): Fields[] {
  const random = randomFrom(23);
  const ownName = shopNamesWithoutTwins();
  const shops = Array.from({ length: SHOPS }, (_, index) => shop(index, random, retailers, ownName));
  const customers = [...shops, ...otherCustomers()];
  // The other customers get shelves as well. The delivery channels come last, because they are
  // made from the customer with his shelves in place.
  for (const customer of customers) {
    const uid = Number(customer['cmr-uid']);
    customer['cmr-shelf'] = shelfLinks(uid);
    if (uid === CUSTOMER_WITH_CHANNELS) customer['customer-addresses'] = deliveryChannels(customer);
  }
  return customers;
}

/*
 * Computes visit coverage, turnover and the sales of one customer, all limited to the customers on
 * the user's current shelf. `coverage` joins those customers with the visit days gathered in one
 * pass. `turnover` and `salesOfCustomer` both draw on `sampleSales`, which is why their figures
 * can be compared. Amounts are added up in cents and divided by 100 only at the end. Nothing is
 * stored.
 */
import { jsonAnswer } from '../../answers';
import { toList } from '../../lists';
import { parameter } from '../../queries/queryText';
import type { Fields, Records, ServerRecord } from '../../records';
import { type Sale, sampleSales } from '../../sample/customers/sales';
import { day, shownDay } from '../../sample/days';
import type { ApiRequest, Route } from '../resource';
import { currentShelf } from '../variables';

/**
 * Exactly 50 is not late, and neither is a customer whose `RT` is undefined, since the comparison
 * with NaN fails.
 */
const LATE_BELOW = 50;

/** The customers of the user's current shelf; none when he has no shelf. */
function sectorCustomers({ records, me }: ApiRequest): ServerRecord[] {
  const shelf = currentShelf(records, me);
  // A link marked as deleted doesn't count, even when it names the right shelf.
  const isOnShelf = (customer: Fields) =>
    toList(customer['cmr-shelf']).some((link) => link['slf-uid'] === shelf && !link.deleted);
  return records
    .all('customer')
    .filter((one) => one['is-customer'] === 1 && !one['is-supplier'] && !one.deleted && isOnShelf(one));
}

const identity = (customer: Fields, records: Records) => ({
  'cmr-uid': customer['cmr-uid'],
  name: customer.name,
  city: customer.city || undefined,
  zip: customer.zip,
  'cmr-type.name': records.find('customer-type', customer['cmrtp-uid'])?.name,
});

/** The newest day of a visit that was made and the nearest of one that is planned, each by `cmr-uid`. */
function visitDays(records: Records) {
  // Both maps use `cmr-uid` as it is stored, so visits and customers must hold it in the same
  // type.
  const last = new Map<unknown, string>();
  const next = new Map<unknown, string>();
  const today = day(0);
  for (const { 'cmr-uid': cmrUid, 'cll-status': status, 'cll-date': held } of records.all('customer-interaction')) {
    const date = String(held);
    // Statuses 2 and 3 count as made, 0 as planned. Days are compared as texts.
    if ((status === 2 || status === 3) && date > (last.get(cmrUid) ?? '')) last.set(cmrUid, date);
    // A visit planned for today still counts. The first one found is compared with itself and so
    // passes; later ones must be as near or nearer.
    if (status === 0 && date >= today && date <= (next.get(cmrUid) ?? date)) next.set(cmrUid, date);
  }
  return { last, next };
}

function coverage(request: ApiRequest) {
  const { last, next } = visitDays(request.records);
  const rows = sectorCustomers(request).map((customer) => ({
    ...identity(customer, request.records),
    code: customer.code,
    R: customer.R ?? 0,
    T: customer.T ?? 0,
    'R/T': customer.RT,
    'is-late': Number(customer.RT) < LATE_BELOW,
    'last-call': shownDay(last.get(customer['cmr-uid'])),
    'next-call': shownDay(next.get(customer['cmr-uid'])),
  }));
  // Counts on `shownDay` giving an empty value when there is no planned day.
  const toVisit = rows.filter((row) => row['is-late'] && !row['next-call']);
  return { 'call-by-customer': rows, 'nb-customer-to-be-visited': toVisit.length };
}

/** The sales of a year from the first month to the last, both included. */
const amountOf = (sales: Sale[], year: number, first: number, last = first) =>
  sales.reduce(
    (sum, sale) => (sale.year === year && sale.month >= first && sale.month <= last ? sum + sale.cents : sum),
    0,
  ) / 100;

/**
 * A percentage with two decimals: 110 after 120 gives -8.33. Growth from zero has no percentage,
 * hence undefined.
 */
const evolution = (now: number, before: number) =>
  before === 0 ? undefined : Math.round(((now - before) / before) * 10_000) / 100;

function turnover(request: ApiRequest) {
  const [year, month] = [new Date().getFullYear(), new Date().getMonth() + 1];
  const sector = sectorCustomers(request).map((customer) => ({
    customer,
    sales: sampleSales(Number(customer['cmr-uid'])),
  }));

  const rows = sector.map(({ customer, sales }) => {
    // Both years are cut at the current month, so that like is compared with like: in March,
    // January to March of each.
    const [period, periodBefore] = [amountOf(sales, year, 1, month), amountOf(sales, year - 1, 1, month)];
    const [ofMonth, ofMonthBefore] = [amountOf(sales, year, month), amountOf(sales, year - 1, month)];
    const lastYear = amountOf(sales, year - 1, 1, 12);
    return {
      ...identity(customer, request.records),
      'ca-year-n': period,
      'ca-year-n1': periodBefore,
      'ca-year-evol': evolution(period, periodBefore),
      'ca-total-year-n1': lastYear,
      'ca-total-year-evol': evolution(period, lastYear),
      'ca-month-n': ofMonth,
      'ca-month-n1': ofMonthBefore,
      'ca-month-evol': evolution(ofMonth, ofMonthBefore),
    };
  });

  const allSales = sector.flatMap(({ sales }) => sales);
  // A sector without customers gets no months at all instead of twelve zeros.
  const months = Array.from({ length: sector.length > 0 ? 12 : 0 }, (_, index) => {
    const [now, before] = [amountOf(allSales, year, index + 1), amountOf(allSales, year - 1, index + 1)];
    // `index` counts from 0 and `month` from 1, so in March the indexes 0 to 2 get a figure.
    // Months still to come have none, as their sales would look like a fall.
    const change = index < month ? evolution(now, before) : undefined;
    return {
      month: index + 1,
      'ca-month-current-year': now,
      'ca-month-previous-year': before,
      // The real service sends some of these figures as texts.
      'evol-month': index === 0 ? change?.toString() : change,
    };
  });
  return { 'ca-by-customer': rows, 'ca-total-by-month': { 'data-by-month': months } };
}

function salesOfCustomer(request: ApiRequest) {
  // The parameter is a text, so it is compared with `id-resource` and not with the numeric
  // `cmr-uid`. A customer outside the sector gives an empty object, not an error.
  const cmrUid = parameter(request.query, 'cmr-uid');
  const isKnown = sectorCustomers(request).some((customer) => customer['id-resource'] === cmrUid);
  const answer: Fields = {};
  for (const { category, subCategory, year, month, cents } of isKnown ? sampleSales(Number(cmrUid)) : []) {
    // Each sale starts again at the root and walks down category, subcategory and year, making a
    // level only where it is absent. 1250 cents in month 3 end as 12.5 under key 3. A second sale
    // with the same four keys would replace the first, so the sales must hold one amount for each
    // month.
    let branch = answer;
    for (const key of [category, subCategory, year]) {
      branch[key] ??= {};
      branch = branch[key] as Fields;
    }
    branch[month] = cents / 100;
  }
  return answer;
}

const service = (name: string, compute: (request: ApiRequest) => unknown): Route => ({
  method: 'GET',
  path: `Proto.Corvia.${name}`,
  answer: (request) => jsonAnswer(compute(request)),
});

/** The web services that analyse a sector. They answer without envelope. */
export const analysisRoutes: Route[] = [
  service('CouvertureVisite', coverage),
  service('AnalyseCommande', turnover),
  service('CommandeClient', salesOfCustomer),
];

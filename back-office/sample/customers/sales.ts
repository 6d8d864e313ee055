import { randomFrom } from '../random';
import { CUSTOMER_WITH_CHANNELS, CUSTOMER_WITH_MANY_CONTACTS, CUSTOMER_WITHOUT_DETAILS } from './remarkableCustomers';

const RANGE = {
  Biscuits: ['Sablés de fête', 'Galettes', 'Biscuits fourrés et enrobés de chocolat'],
  Chocolats: ['Tablettes', 'Bouchées'],
  Confitures: ['Fruits rouges', 'Fruits du verger'],
};

/** A customer who buys of every category, but no longer of the very first sub-category. */
const WITH_WHOLE_RANGE = CUSTOMER_WITH_CHANNELS;
const NEW_THIS_YEAR = CUSTOMER_WITH_MANY_CONTACTS;
const WITHOUT_SALES = CUSTOMER_WITHOUT_DETAILS;

/** A customer's purchases of a sub-category in one month, counted from 1. */
export interface Sale {
  category: string;
  subCategory: string;
  year: number;
  month: number;
  cents: number;
}

/** A customer's purchases of last year, and of this year up to today. */
export function sampleSales(cmrUid: number): Sale[] {
  if (cmrUid === WITHOUT_SALES) return [];
  const today = new Date();
  const thisYear = today.getFullYear();
  const random = randomFrom(cmrUid * 7);
  const size = random.between(20, 400);
  const growth = random.between(75, 135) / 100;
  const sales: Sale[] = [];

  const buy = (category: string, subCategory: string, year: number) => {
    const months = year === thisYear ? today.getMonth() + 1 : 12;
    for (let month = 1; month <= months; month++) {
      const season = 1 + Math.abs(month - 6) / 12 + ((month * year) % 7) / 40;
      const cents = Math.round(size * random.between(40, 160) * season * (year === thisYear ? growth : 1));
      if (month === 1 || random.percent(85)) sales.push({ category, subCategory, year, month, cents });
    }
  };
  for (const [category, subCategories] of Object.entries(RANGE)) {
    if (sales.length > 0 && cmrUid !== WITH_WHOLE_RANGE && random.percent(30)) continue;
    for (const subCategory of subCategories) {
      const isGivenUp = cmrUid === WITH_WHOLE_RANGE && sales.length === 0;
      if (cmrUid !== NEW_THIS_YEAR) buy(category, subCategory, thisYear - 1);
      if (!isGivenUp) buy(category, subCategory, thisYear);
    }
  }
  return sales;
}

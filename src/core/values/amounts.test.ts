import { afterEach, expect, test } from 'vitest';
import { defaultAppConfig } from '../config/defaultAppConfig';
import { appStore } from '../store/appStore';
import { resetUserAfterLogout, setConfig } from '../store/userSlice';
import { formatCurrency, formatDecimal } from './amounts';

afterEach(() => {
  appStore.dispatch(resetUserAfterLogout());
});

const readable = (text: string) => text.replace(/\s/g, ' ');

test.each([
  ['', '1 234,5 €'],
  ['GBP', '£1,234.5'],
  ['PLN', '1234,5 zł'],
])('an amount reads as usual in its currency (%s)', (currency, text) => {
  const global = { ...defaultAppConfig.global, 'currency-iso-code': currency };
  appStore.dispatch(setConfig({ ...defaultAppConfig, global }));
  expect(readable(formatCurrency(1234.5))).toBe(text);
});

test('a rate is shown without a currency', () => {
  expect(readable(formatCurrency(5.5, 2, 2, true))).toBe('5,50');
});

test.each([
  ['3.14159', '3,14'],
  ['none', '0'],
  [1234.5678, '1 234,568'],
])('the number %j reads %s', (value, text) => {
  expect(readable(formatDecimal(value))).toBe(text);
});

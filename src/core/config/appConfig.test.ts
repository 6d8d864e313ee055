/*
 * Tests how an installation's file changes the defaults: by merging, by setting and resetting the
 * configuration in force, and by fetching the file, with its failures.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { answerRequests, refusal } from '../../../tests/support/unit/answerRequests';
import { toastSource } from '../page/notify';
import { fetchCustomerConfig, getAppConfig, mergeConfig, setCustomerConfig } from './appConfig';
import { defaultAppConfig } from './defaultAppConfig';

describe('an installation changes the configuration', () => {
  test('key by key, and replaces what stands under a key as a whole', () => {
    const config = mergeConfig(defaultAppConfig, {
      order: { priceMode: 'prd-case', discounts: { 1: { show: false } } },
      enums: { LitStatus: { 0: 'A' } },
    });
    // Levels 2 and 3 of the default discounts are gone, while the other keys of `order` remain.
    expect(config.order).toEqual({
      ...defaultAppConfig.order,
      priceMode: 'prd-case',
      discounts: { 1: { show: false } },
    });
    expect(config.enums.LitStatus).toEqual({ 0: 'A' });
    expect(config.enums.OrderStatus).toBe(defaultAppConfig.enums.OrderStatus);
  });

  test('but cannot add a section, and an empty one changes nothing', () => {
    // Parsed from text because the type would reject these values. The merge walks the default
    // sections, so "unknown" is never looked up, and null, false and "" count as no changes.
    const file = JSON.parse('{"unknown": {"showModule": true}, "order": null, "invoice": false, "media": ""}');
    expect(mergeConfig(defaultAppConfig, file)).toEqual(defaultAppConfig);
  });

  test('until the next load finds no file', () => {
    setCustomerConfig({ prospect: { showModule: true } });
    expect(getAppConfig().prospect.showModule).toBe(true);
    // Also puts the shared configuration back for later tests.
    setCustomerConfig(undefined);
    expect(getAppConfig()).toBe(defaultAppConfig);
  });
});

describe('the configuration file', () => {
  beforeEach(() => {
    // A toast left by an earlier case would be read as this one's own.
    const shown = toastSource.read();
    if (shown) toastSource.close(shown);
    vi.spyOn(console, 'error').mockImplementation(() => {});
  });

  test.each([
    ['is missing', refusal(404), undefined],
    ['holds no JSON', { data: '{"order": ' }, 'error'],
    ['cannot be read by the server', refusal(500), 'error'],
  ])('that %s leaves the defaults', async (_, answer, toast) => {
    answerRequests({ 'OTParam.corvia.json': answer });
    // Undefined after a failure too, as no case here loads a valid file to fall back on.
    expect(await fetchCustomerConfig()).toBeUndefined();
    expect(toastSource.read()?.severity).toBe(toast);
  });
});

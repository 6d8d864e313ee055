import { beforeEach, describe, expect, test, vi } from 'vitest';
import { de } from './translations/de';
import { en } from './translations/en';
import { es } from './translations/es';
import { fr } from './translations/fr';
import { it } from './translations/it';
import { pl } from './translations/pl';
import { translator } from './translator';

const french: Record<string, string> = fr;
const pluralForm = /_(zero|one|two|few|many|other)$/;
const placeholders = (text = '') => (text.match(/{{\w+}}/g) ?? []).sort().join();

describe.each<[string, Record<string, string>]>(Object.entries({ en, es, it, de, pl }))(
  'texts in "%s"',
  (code, texts) => {
    test('there is one for every French text, with the same placeholders, and no other', () => {
      expect(Object.keys(french).filter((key) => !(key in texts))).toEqual([]);
      const general = (key: string) => {
        const family = key.replace(pluralForm, '');
        return french[key] ?? (family === key ? undefined : (french[`${family}_other`] ?? french[family]));
      };
      expect(Object.keys(texts).filter((key) => general(key) === undefined)).toEqual([]);
      expect(Object.keys(texts).filter((key) => placeholders(texts[key]) !== placeholders(general(key)))).toEqual([]);
    });

    test('counted things have every plural form that the language needs', () => {
      const families = new Set(
        Object.keys(french).flatMap((key) => (pluralForm.test(key) ? key.replace(pluralForm, '') : [])),
      );
      const rules = new Intl.PluralRules(code);
      const forms = new Set(Array.from({ length: 101 }, (_, count) => rules.select(count)));
      const missing = [...families].flatMap((family) =>
        [...forms]
          .filter((form) => !(`${family}_${form}` in texts || (form === 'other' && family in texts)))
          .map((form) => `${family}_${form}`),
      );
      expect(missing).toEqual([]);
    });
  },
);

test('every text that the code asks for by name exists', () => {
  const sources = import.meta.glob<string>(['../**/*.{ts,tsx}', '!../planogram-editor/**', '!../**/*.test.*'], {
    query: '?raw',
    import: 'default',
    eager: true,
  });
  const unknown = Object.entries(sources).flatMap(([file, source]) =>
    [...source.matchAll(/\bt\(\s*'([^']+)'/g)]
      .map(([, key = '']) => key)
      .filter((key) => !(key in french || `${key}_other` in french))
      .map((key) => `${key} (${file})`),
  );
  expect(unknown).toEqual([]);
});

test('a key without a text is reported, since the user would read it', () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  translator.t('orders');
  translator.t('no-such-text');
  expect(report.mock.calls).toEqual([['There is no text for "no-such-text"']]);
});

describe('choosing a language', () => {
  beforeEach(() => vi.resetModules());
  const startTranslator = async () => (await import('./translator')).translator;

  test('shows its texts, with the right plural', async () => {
    const translator = await startTranslator();
    expect(translator.t('products-count', { count: 0 })).toBe('0 produit');
    await translator.changeLanguage('pl_PL');
    expect(translator.language).toBe('pl');
    expect([1, 3, 5, 22].map((count) => translator.t('products-count', { count }))).toEqual([
      '1 produkt',
      '3 produkty',
      '5 produktów',
      '22 produkty',
    ]);
  });

  test('keeps the former language when the new one cannot be loaded', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    vi.doMock('./translations/de', () => Promise.reject(new Error('offline')));
    const translator = await startTranslator();
    await translator.changeLanguage('en');
    await translator.changeLanguage('de');
    await translator.changeLanguage('xx');
    expect([translator.language, translator.t('cancel')]).toEqual(['en', 'Cancel']);
    vi.doUnmock('./translations/de');
  });

  test('of two quick choices the later one holds', async () => {
    const translator = await startTranslator();
    await Promise.all([translator.changeLanguage('it'), translator.changeLanguage('fr')]);
    expect(translator.language).toBe('fr');
  });
});

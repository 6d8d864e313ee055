import { readFileSync } from 'node:fs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { type Answer, fakeServer } from '../../../tests/support/unit/fakeServer';
import { EmbeddedServiceConnection } from '../connection/connectionKinds';
import { connexionManager } from '../connection/connexionManager';
import { parseXml } from '../connection/httpClient';
import { appConfig } from '../launch/editorConfig';
import { briselI18n, briselTranslate, formatAppDate, getAppLanguage } from './briselI18n';
import { formatTemplate } from './formatTemplate';
import { addStandaloneTexts, frStandaloneResources } from './frStandaloneTexts';
import { frResources } from './frTexts';
import { applyStartLanguage, changeAppLanguage, reloadAppLanguage } from './loadLanguage';
import { type LanguageTexts, parseXliffGroups } from './xliff';

const fileOf = (code: string) =>
  readFileSync(`${process.cwd()}/assets/brs/assets/OTLanguage.BRS.${code}-brs.xml`, 'utf8');

const placeholders = (text: string) => text.match(/\{\{\w+\}\}/g);

addStandaloneTexts();

let serverFile: Answer;

beforeEach(async () => {
  vi.spyOn(console, 'info').mockImplementation(() => undefined);
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  localStorage.clear();
  serverFile = [404];
  fakeServer(({ url }) => {
    const code = /OTLanguage\.BRS\.(\w\w)-brs/.exec(url)?.[1];
    return code ? [200, fileOf(code)] : serverFile;
  });
  connexionManager.connexion = new EmbeddedServiceConnection();
  await briselI18n.changeLanguage('fr');
});

test.each(['de', 'en', 'es', 'it'])('%s has every text, with the same placeholders', (code) => {
  const texts = parseXliffGroups(parseXml(fileOf(code)));
  const placeholdersByKey = (all: LanguageTexts) =>
    Object.entries(all).flatMap(([namespace, group]) =>
      Object.entries(group).map(([key, text]) => `${namespace}:${key} ${placeholders(text)}`),
    );
  expect(new Set(placeholdersByKey(texts))).toEqual(
    new Set([frResources, frStandaloneResources].flatMap(placeholdersByKey)),
  );
});

describe('the language at the start', () => {
  test('is the one last chosen', async () => {
    localStorage.setItem('lng-code', 'de');
    await applyStartLanguage();
    expect([getAppLanguage(), briselTranslate('Sauvegarder')]).toEqual(['de', 'Speichern']);
  });

  test('stays French when the editor lacks the one last chosen', async () => {
    localStorage.setItem('lng-code', 'pt');
    await applyStartLanguage();
    expect(briselTranslate('session:connexion-unexpected-error', { error: '<b>' })).toContain('connexion : <b>');
  });
});

test('a language whose file cannot be read is neither shown nor kept', async () => {
  fakeServer(() => [500]);
  await expect(changeAppLanguage('it')).rejects.toThrow('500');
  expect([getAppLanguage(), localStorage.getItem('lng-code')]).toEqual(['fr', null]);
});

test('of two quick choices of a language the later one counts, whichever file comes first', async () => {
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  fakeServer(({ url }) => (url.includes('.en-') ? late.then(() => [200, fileOf('en')]) : [200, fileOf('de')]));
  const first = changeAppLanguage('en');
  await changeAppLanguage('de');
  answer();
  await first;
  expect([getAppLanguage(), localStorage.getItem('lng-code')]).toEqual(['de', 'de']);
});

test("the server's own texts replace single ones and leave the others", async () => {
  vi.spyOn(appConfig, 'xliffSpeUrl', 'get').mockReturnValue('texts.{lng-code}.xml');
  const unit = (id: string, ...targets: string[]) =>
    `<trans-unit id="${id}">${targets.map((text) => `<target>${text}</target>`).join('')}</trans-unit>`;
  serverFile = [
    200,
    `<xliff><group id="BRS">${unit('Sauvegarder', 'Enregistrer', 'Autre')}${unit('Masse', '')}</group>
      <group id="PLANOGRAM">${unit('planogram')}</group></xliff>`,
  ];
  await reloadAppLanguage();
  expect(['Sauvegarder', 'Masse', 'PLANOGRAM:planogram'].map((key) => briselTranslate(key))).toEqual([
    'Enregistrer',
    'Masse',
    'Planogramme',
  ]);
});

test.each([
  ['texts.{lng-code}.{lng-code}', 'texts.en.en'],
  ['{{lng-code}}', '{en}'],
  ['a {{ b', 'a { b'],
  [undefined, undefined],
])('the template %s becomes %s', (template, text) => {
  expect(formatTemplate(template, { 'lng-code': 'en' })).toBe(text);
});

test('a day is written as people of the language write it', async () => {
  expect(formatAppDate('2026-03-14', { dateStyle: 'long' })).toBe('14 mars 2026');
  expect(formatAppDate('')).toBeUndefined();
  await briselI18n.changeLanguage('en');
  expect(formatAppDate('2026-12-28')).toBe('28/12/2026');
});

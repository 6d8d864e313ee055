import { beforeEach, expect, test, vi } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { answerRequests, list, refusal } from '../../../tests/support/unit/answerRequests';
import { getAppConfig, setCustomerConfig } from '../config/appConfig';
import { appStore } from '../store/appStore';
import { setConfig } from '../store/userSlice';
import { enumColors } from './enumColors';
import { enumService } from './enumService';

const visitTypes = list(
  { '@rel': 'enum', id: 1, name: 'Tournée' },
  { '@rel': 'enum', id: 2, name: 'Appel', forDisplayOnly: true },
);

beforeEach(() => {
  enumService.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

test('a screen full of cards asks for its labels once', async () => {
  const requests = answerRequests({ 'enum?name=CllType': visitTypes });
  const lists = await Promise.all(Array.from({ length: 11 }, () => enumService.get('CllType')));
  expect(requests).toEqual(['enum?name=CllType&format=json']);
  expect(new Set(lists.map((loaded) => loaded?.lookupText('1')))).toEqual(new Set(['Tournée']));
});

test('labels that the server lacks come from the built-in table', async () => {
  answerRequests({});
  const types = await enumService.get('CllType');
  expect([types?.lookupText(0), types?.lookupText('1'), types?.lookupText(0.5)]).toEqual([
    'Face à Face',
    'Téléphonique',
    undefined,
  ]);
  expect((await enumService.get('ApptpName'))?.entries.at(-1)?.text).toBe('RTT');
  expect((await enumService.get('PlanogramStatus'))?.lookupText(2)).toBe('Validé');
});

test('a failed read is never taken for a server without labels, and is tried again', async () => {
  vi.useFakeTimers();
  const answers = [refusal(500), visitTypes];
  answerRequests({ enum: () => answers.shift() ?? visitTypes });
  await expect(enumService.get('CllType')).rejects.toThrow('500');
  expect(await enumService.get('CllType')).toBeUndefined();
  vi.advanceTimersByTime(5000);
  expect((await enumService.get('CllType'))?.lookupText(1)).toBe('Tournée');
  vi.useRealTimers();
});

test("the installation's own table needs no request, unless it is empty", async () => {
  const requests = answerRequests({ 'enum?name=CllType': visitTypes });
  setCustomerConfig({ enums: { OrderStatus: { 0: 'Nouvelle' }, CllType: {} } });
  appStore.dispatch(setConfig(getAppConfig()));
  expect((await enumService.get('OrderFormStatus'))?.lookupText(0)).toBe('Nouvelle');
  expect(requests).toEqual([]);
  expect((await enumService.get('CllType'))?.lookupText(1)).toBe('Tournée');
  setCustomerConfig(undefined);
  appStore.dispatch(setConfig(getAppConfig()));
});

test('labels asked for before a new sign-in are read again after it', async () => {
  const late = heldBack();
  const oldTypes = late.until.then(() => list({ '@rel': 'enum', id: 1, name: 'Ancien' }));
  const requests = answerRequests({ enum: () => (requests.length > 1 ? visitTypes : oldTypes) });
  const [first, joined] = [enumService.get('CllType'), enumService.get('CllType')];
  enumService.clear();
  expect((await enumService.get('CllType'))?.lookupText(1)).toBe('Tournée');
  late.letGo();
  expect((await first)?.lookupText(1)).toBe('Ancien');
  expect((await joined)?.lookupText(1)).toBe('Ancien');
  expect((await enumService.get('CllType'))?.lookupText(1)).toBe('Tournée');
});

test('only some enumerations have colours', () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(enumColors('OrderFormStatus')?.lookupColor(6)).toBe('var(--StatusEndDark)');
  expect(enumColors('PlanogramStatus')?.lookupColor('2')).toBe('var(--OTOk)');
  expect(enumColors('CllStatus')).toBeUndefined();
  expect(told).toHaveBeenCalledWith('cannot get color for enum id CllStatus');
});

import { expect, test, vi } from 'vitest';
import { answerRequests, refusal } from '../../../tests/support/unit/answerRequests';
import { toastSource } from '../page/notify';
import { endSession } from '../session/untilLogout';
import { appStore } from '../store/appStore';
import { loadNorvaneEnums } from './norvaneEnums';

const jobs = () => appStore.getState().norvane.enums.CmrshctJob?.length;
const visitTypes = () => appStore.getState().norvane.enums.CllType;

test("a market uses the server's tables, then its own built-in ones, then the default market's", async () => {
  answerRequests({ 'norvane-user-env': { data: { norvaneLang: 3000 } }, 'norvane-language': { data: {} } });
  await loadNorvaneEnums();
  expect(appStore.getState().norvane.market).toBe('3000');
  expect([jobs(), visitTypes()?.length]).toEqual([19, 12]);

  const server = { 3000: { CllType: [{ value: '1', text: 'A' }] } };
  answerRequests({ 'norvane-user-env': { data: { norvaneLang: '3000' } }, 'norvane-language': { data: server } });
  await loadNorvaneEnums();
  expect(visitTypes()).toEqual([{ value: '1', text: 'A' }]);
  expect(jobs()).toBe(19);
});

test.each([
  { status: 500, stays: '3000', told: 'Erreur dans le paramétrage' },
  { status: 404, stays: '1000', told: undefined },
])('a user whose market cannot be read ($status) works on $stays, the next one on the default', async (row) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const market = async (answer: Parameters<typeof answerRequests>[0][string]) => {
    answerRequests({ 'norvane-user-env': answer, 'norvane-language': { data: {} } });
    await loadNorvaneEnums();
    return appStore.getState().norvane.market;
  };
  expect(await market({ data: { norvaneLang: 3000 } })).toBe('3000');
  expect(await market(refusal(row.status))).toBe(row.stays);
  endSession();
  expect(await market(refusal(row.status))).toBe('1000');
  expect(visitTypes()).toHaveLength(12);
  expect(toastSource.read()?.message).toBe(row.told);
});

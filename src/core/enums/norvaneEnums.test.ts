import { expect, test } from 'vitest';
import { answerRequests } from '../../../tests/support/unit/answerRequests';
import { appStore } from '../store/appStore';
import { loadNorvaneEnums } from './norvaneEnums';

const jobs = () => appStore.getState().norvane.enums.CmrshctJob?.length;
const visitTypes = () => appStore.getState().norvane.enums.CllType;

test("a market has its own tables, else the default market's, and the server's win", async () => {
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

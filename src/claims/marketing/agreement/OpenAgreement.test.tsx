import { screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, record, refusal } from '../../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { toastSource } from '../../../core/page/notify';
import { appStore } from '../../../core/store/appStore';
import { draftNamed, forgetDrafts, hasDraft } from '../../../core/store/drafts';
import { ContractStatusSteps } from './ContractStatusSteps';
import { OpenAgreement } from './OpenAgreement';
import { volumeCells } from './volumes';

const products = [{ 'prd-code': 'A' }, { 'prd-code': 'B' }];
const contract = {
  'dtb-id': 1,
  'mkoct-uid': 9,
  status: 0,
  '@can-modify': true,
  items: { 'dtb-id': 1, 'mkoctit-uid': 90, 'mkoit-uid': 2, products: { 'prd-code': 'OLD', qty: 3 } },
};
const ITEM = 'mko-contract/1,9/items/1,90?';
const bodyOf = (request = '') => JSON.parse(request.slice(request.indexOf(' '))).resource;
const volumesOf = (request: string) => bodyOf(request).products.map(({ qty }: { qty?: number }) => qty);

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  forgetDrafts('agreement 1,9');
});

test('volumes typed within the pause go in one request, which keeps a product that the action has lost', async () => {
  const requests = answerRequests({ [ITEM]: record({}) });
  const agreement = new OpenAgreement(contract);
  agreement.setVolume(products, 'A', 'qty', 1);
  await vi.advanceTimersByTimeAsync(600);
  agreement.setVolume(products, 'B', 'qty', 2);
  await vi.advanceTimersByTimeAsync(600);
  expect(requests).toEqual([]);
  await vi.advanceTimersByTimeAsync(100);
  const of = '"mkoit-uid":2,"mkoct-dtb-id":1,"mkoct-uid":9';
  expect(requests).toEqual([
    `${ITEM}format=json&fields=+products {"resource":{"dtb-id":1,"mkoctit-uid":90,"mkoit-uid":2,"products":[{"prd-code":"A","qty":1,${of}},{"prd-code":"B","qty":2,${of}},{"prd-code":"OLD","qty":3,${of}}],"mkoct-dtb-id":1,"mkoct-uid":9}}`,
  ]);
  expect(hasDraft(agreement.volumesDraftName)).toBe(false);
});

test('a volume typed while another is being sent is sent after it, and not lost with its answer', async () => {
  const slowly = () => new Promise<ReturnType<typeof record>>((resolve) => setTimeout(resolve, 2000, record({})));
  const requests = answerRequests({ [ITEM]: slowly });
  const agreement = new OpenAgreement(contract);
  agreement.setVolume(products, 'A', 'qty', 1);
  await vi.advanceTimersByTimeAsync(800);
  agreement.setVolume(products, 'A', 'qty', 5);
  await vi.advanceTimersByTimeAsync(1000);
  expect(requests).toHaveLength(1);
  await vi.runAllTimersAsync();
  expect(requests.map(volumesOf)).toEqual([
    [1, undefined, 3],
    [5, undefined, 3],
  ]);
});

test('a refused change is not sent with the next one, and that one is kept even when its volumes fail', async () => {
  const answers = [refusal(409), record({})];
  const requests = answerRequests({ [ITEM]: refusal(400), 'mko-contract/1,9?': () => answers.shift() ?? refusal(500) });
  const agreement = new OpenAgreement(contract);
  await expect(agreement.step(1)).rejects.toThrow();
  agreement.setVolume(products, 'A', 'qty', 1);
  await agreement.save({ note: 'Lundi' });
  expect(bodyOf(requests[1])).toMatchObject({ status: 0, note: 'Lundi' });
  expect(agreement.read()).toMatchObject({ contract: { status: 0, note: 'Lundi' }, hasUnsavedVolumes: true });
  await agreement.save({ note: 'Lundi' });
  expect(requests).toHaveLength(3);
});

test('what is added to a comment while a step sends it is kept', async () => {
  const agreement = new OpenAgreement(contract);
  const comment = draftNamed<string>(agreement.commentDraftName);
  const typeOn = () => {
    comment.write('Lundi matin');
    return record({});
  };
  answerRequests({ [ITEM]: record({}), 'mko-contract/1,9?': typeOn });
  comment.write('Lundi');
  await agreement.step(0);
  expect(comment.read()).toBe('Lundi matin');
});

test('typed volumes and comments that the status no longer allows are dropped, and the user is told', () => {
  new OpenAgreement(contract).setVolume(products, 'A', 'qty', 1);
  draftNamed('agreement 1,9/comment').write('Lundi');
  const agreement = new OpenAgreement({ ...contract, status: 2 });
  expect([hasDraft(agreement.volumesDraftName), hasDraft(agreement.commentDraftName)]).toEqual([false, false]);
  expect(agreement.read().hasUnsavedVolumes).toBe(false);
  expect(toastSource.read()?.message).toMatch(/abandonnée/);
});

test.each([
  [0, { qty: 'input' }, {}],
  [2, { qty: 'shown' }, { qty: 'shown' }],
  [3, {}, {}],
  [4, { qty: 'shown', n1: 'input' }, {}],
  [6, { qty: 'shown', n1: 'shown' }, { qty: 'shown', n1: 'shown' }],
])('status %i decides which volumes show, and with the right to edit can be typed', (status, editing, reading) => {
  expect([volumeCells(status, true), volumeCells(status, false)]).toEqual([editing, reading]);
});

test.each([
  [0, true, ["Valider l'inscription"]],
  [0, false, []],
  [2, true, ['Constater']],
  [3, true, []],
  [4, true, ['Terminer']],
  [6, true, []],
])('at status %i, for its owner %s, these steps can be pressed: %j', (status, isOwner, pressable) => {
  const owner = isOwner ? String(appStore.getState().user.usrUid) : 'somebody else';
  renderInApp(<ContractStatusSteps agreement={{ step: async () => {} }} mkoct={{ status, 'usr-uid': owner }} />);
  expect(screen.queryAllByRole('button', { current: 'step' }).map((step) => step.textContent)).toEqual(pressable);
  screen.getByRole('button', { name: "Valider l'inscription" });
});

import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, refusal } from '../../../tests/support/unit/answerRequests';
import { overlaySource } from '../../core/page/overlay';
import { newPlanogramName } from '../../core/records/planogramDocuments';
import { appStore } from '../../core/store/appStore';
import { addBreadcrumbs } from '../../core/store/historySlice';
import { setUsrUid } from '../../core/store/userSlice';
import '../../core/translator';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { PlanogramList } from './PlanogramList';
import { createCustomerPlanogram, type TypedPlanogram } from './planogramRequests';

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  answerRequests({});
  appStore.dispatch(setUsrUid('101'));
});

const draft = {
  '@rel': 'planogram2',
  'id-resource': '1,7',
  name: 'Rayon miel',
  status: 0,
  'usr-creator-uid': 101,
  'type-plano': '',
} as TypedPlanogram;

const actions = () => screen.getByRole('button', { name: /^Plus d'actions/ }) as HTMLButtonElement;

test.each([
  { whose: 'own draft', planogram: draft, canPlano: true, isOffered: true },
  { whose: 'own draft with errors', planogram: { ...draft, status: 100 }, canPlano: true, isOffered: true },
  { whose: 'validated one', planogram: { ...draft, status: 2 }, canPlano: true, isOffered: false },
  { whose: "colleague's draft", planogram: { ...draft, 'usr-creator-uid': 102 }, canPlano: true, isOffered: false },
  { whose: 'draft for a customer without that right', planogram: draft, canPlano: false, isOffered: false },
])('deletion of the $whose: offered is $isOffered', ({ planogram, canPlano, isOffered }) => {
  renderInApp(<PlanogramList planogramList={[planogram]} canPlano={canPlano} />);
  expect(actions().disabled).toBe(!isOffered);
});

test('a planogram stays until the server has deleted it, and then is gone from earlier screens too', async () => {
  const answers = [refusal(403), {}];
  answerRequests({ 'planogram2/1,7/delete': () => answers.shift() ?? refusal(404) });
  appStore.dispatch(addBreadcrumbs({ title: 'Client', planogramList: { resource: [draft], xTotalCount: 1 } }));
  appStore.dispatch(addBreadcrumbs({ title: 'Visite' }));
  const listed = () => appStore.getState().breadcrumbs[0]?.planogramList;
  const { opened } = renderInApp(<PlanogramList planogramList={[draft]} canPlano />);
  const remove = async () => {
    const left = answers.length;
    fireEvent.click(actions());
    fireEvent.click(screen.getByRole('menuitem', { name: 'Supprimer le planogramme' }));
    fireEvent.click(await screen.findByRole('button', { name: 'Supprimer' }));
    await waitFor(() => expect(answers).toHaveLength(left - 1));
    await waitFor(() => expect(overlaySource.read()).toBe(false));
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  };

  await remove();
  expect(listed()).toMatchObject({ xTotalCount: 1 });
  await remove();
  expect(listed()).toEqual({ resource: [], xTotalCount: 0 });
  expect(opened.path).toBe('/');
});

test('a new planogram is named after the current time, with its fields in the order that the server reads', async () => {
  const name = newPlanogramName(new Date(2024, 2, 5, 14, 7, 9));
  expect(name).toBe('Meuble 202435-1479');
  const requests = answerRequests({ 'planogram2/full-content': {} });
  await createCustomerPlanogram('1001', 4, `${name} & "Fils"`, 3);
  const fields = [...(requests[0] ?? '').matchAll(/name=\\"(\w+)\\" type=\\"(\d)\\" value=\\"(.*?)\\"/g)];
  expect(fields.map((field) => field.slice(1))).toEqual([
    ['CMR_UID', '0', '1001'],
    ['SMTPL_STATUS', '0', '0'],
    ['SLF_UID', '0', '4'],
    ['SMTPL_NAME', '9', 'Meuble 202435-1479 &amp; &quot;Fils&quot;'],
    ['SMTPT_UID', '0', '3'],
    ['SMTPL_MODE', '0', '1'],
  ]);
});

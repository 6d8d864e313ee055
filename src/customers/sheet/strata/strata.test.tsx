import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../../tests/support/unit/answerRequests';
import { toastSource } from '../../../core/page/notify';
import '../../../core/translator';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { CustomerStrata } from './CustomerStrataPanel';
import { stratumColour } from './CustomerStratumRow';

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

const stratum = (uid: number, name: string, flags: object = {}, family = 'Biscuits') => ({
  '@rel': 'customer-category',
  'id-resource': `7,1,3,${family.length},${uid}`,
  'prdfa-dtb-id': 3,
  'prdfa-uid': family.length,
  'prdfa-name': family,
  'cca-uid': uid,
  'cca-name': name,
  declared: false,
  real: false,
  ...flags,
});

const strata = [stratum(1, 'Vitrine', { declared: true }), stratum(2, 'Premium', { real: true })];

const choose = async (testId: string, name: string) => {
  fireEvent.mouseDown(await screen.findByTestId(testId));
  fireEvent.click(screen.getByRole('option', { name }));
};

test.each([
  [undefined, undefined, '#fff'],
  [undefined, 'A', '#fff'],
  ['A', undefined, '#FEF7D6'],
  ['A', 'A', '#E7F8EB'],
  ['A', 'B', '#F7D2D5'],
])('a stratum %s beside %s has the colour %s', (own, other, colour) => {
  expect(stratumColour(own, other)).toBe(colour);
});

test('product families keep the server’s order, each with its own strata', async () => {
  answerRequests({ 'customer-category': list(stratum(1, 'Essentiel', { real: true }, 'Thé'), ...strata) });
  renderInApp(<CustomerStrata cmrUid={7} />);
  const cells = await screen.findAllByTestId(/-value$/);
  expect(cells.map(({ textContent }) => textContent)).toEqual(['', 'Essentiel', 'Vitrine', 'Premium']);
});

test('choosing another stratum saves only its record, and shows what the server then holds', async () => {
  const after = [stratum(1, 'Vitrine'), stratum(2, 'Premium', { declared: true, real: true })];
  const answers = [list(...strata), list(...after)];
  const requests = answerRequests({
    'customer-category/': record({}),
    'customer-category?': () => answers.shift() ?? refusal(500),
  });
  renderInApp(<CustomerStrata cmrUid={7} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Modifier' }));
  await choose('declared-Biscuits', 'Premium');
  await waitFor(() => expect(requests).toHaveLength(3));
  const path = 'customer-category/7,1,3,8,2?format=json';
  expect(requests[1]).toBe(`${path} ${JSON.stringify({ resource: { ...strata[1], declared: true } })}`);
  fireEvent.click(screen.getByRole('button', { name: 'Quitter la modification' }));
  await waitFor(() => expect(screen.getByTestId('declared-Biscuits-value').textContent).toBe('Premium'));
});

test('a change starts from the one saved before, even when the strata could not be read again', async () => {
  const answers = [list(...strata)];
  const requests = answerRequests({
    'customer-category/': record({}),
    'customer-category?': () => answers.shift() ?? refusal(500),
  });
  renderInApp(<CustomerStrata cmrUid={7} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Modifier' }));
  await choose('declared-Biscuits', 'Premium');
  await waitFor(() => expect(requests).toHaveLength(3));
  await choose('real-Biscuits', 'Sélectionnez une strate');
  await waitFor(() => expect(requests).toHaveLength(5));
  expect(requests[3]).toContain('"declared":true,"real":false');
});

test('a refused change shows an error and the previous stratum', async () => {
  const requests = answerRequests({
    'customer-category/': refusal(409),
    'customer-category?': () => list(stratum(1, 'Vitrine', { declared: true }), stratum(2, 'Premium')),
  });
  renderInApp(<CustomerStrata cmrUid={7} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Modifier' }));
  await choose('declared-Biscuits', 'Sélectionnez une strate');
  await waitFor(() => expect(requests).toHaveLength(3));
  expect(toastSource.read()).toMatchObject({ severity: 'error', message: expect.stringContaining('409') });
  expect(screen.getByTestId('declared-Biscuits').textContent).toBe('Vitrine');
});

test('strata that cannot be read can be tried again', async () => {
  const answers = [refusal(500)];
  answerRequests({ 'customer-category?': () => answers.shift() ?? list(...strata) });
  renderInApp(<CustomerStrata cmrUid={7} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Réessayer' }));
  expect((await screen.findByTestId('real-Biscuits-value')).textContent).toBe('Premium');
});

import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { answerRequests, list, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { CustomerBagSection } from './CustomerBagSection';

const bag = (uid: number) => ({ 'dtb-id': 1, 'cmrbg-uid': uid, 'id-resource': `1,${uid}`, name: `Liste ${uid}` });
const bags = Array.from({ length: 12 }, (_, place) => bag(place + 1));

test('deleting the only list of the last page leads to the page before', async () => {
  answerRequests({ 'customer-bag?': list(...bags), 'customer-bag/1,12/delete': {} });
  renderInApp(<CustomerBagSection />);
  fireEvent.click(await screen.findByRole('button', { name: 'Page 2' }));
  expect(screen.queryByText('Liste 1')).toBeNull();

  fireEvent.click(screen.getByRole('button', { name: /Liste 12/ }));
  fireEvent.click(screen.getByText('Supprimer'));
  expect(await screen.findByText('Liste 11')).toBeTruthy();
  expect(screen.queryByText('Liste 12')).toBeNull();
});

test('lists that cannot be read show a message and can be tried again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const answers = [refusal(404), list(bag(1))];
  answerRequests({ 'customer-bag?': () => answers.shift() ?? refusal(500) });
  renderInApp(<CustomerBagSection />);
  fireEvent.click(await screen.findByRole('button', { name: 'Réessayer' }));
  await waitFor(() => expect(screen.getByText('Liste 1')).toBeTruthy());
});

test('a list that the server did not count shows no number of customers', async () => {
  answerRequests({ 'customer-bag?': list({ ...bag(1), 'customer-count': null, 'nb-customers': null }) });
  renderInApp(<CustomerBagSection />);
  await screen.findByText('Liste 1');
  expect(screen.queryByText(/^\d+ clients?$/)).toBeNull();
});

import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { answerRequests, list } from '../../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { formatIsoDay } from '../../../core/values/dates';
import { MediaGrid } from './MediaGrid';
import { MediaPickerOverlay } from './MediaPickerOverlay';

const picture = (uid: number) => ({
  '@href': `/media/1,${uid}`,
  'id-resource': `1,${uid}`,
  resource: { '@rel': 'customer', name: `Magasin ${uid}` },
});

const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.click(await screen.findByRole(role, { name }));

test('only a picture that is not saved yet can be taken off the grid, and only a saved one opens its screen', async () => {
  answerRequests({ 'media-hierarchy': list() });
  const unsaved = { imageThumbnailUrl: 'data:image/png;base64,', 'doc-description': 'Carton écrasé' };
  const onDelete = vi.fn();
  renderInApp(<MediaGrid mediaList={[picture(1), unsaved]} onDelete={onDelete} />);
  expect(screen.getByRole('link').getAttribute('href')).toBe('/media/1,1');
  await press('Supprimer');
  expect(onDelete).toHaveBeenCalledWith(unsaved);
});

test('the picker keeps the pictures that are ticked on several pages and tabs, in the order of ticking', async () => {
  const page = (...uids: number[]) => ({ ...list(...uids.map(picture)), headers: { 'x-total-count': '17' } });
  const sent: string[] = answerRequests({
    'media-hierarchy': list(),
    'media?': () => (sent.at(-1)?.includes('offset=16') ? page(17) : page(1, 2)),
  });
  const onSubmit = vi.fn();
  renderInApp(<MediaPickerOverlay open customer={7} onSubmit={onSubmit} />);
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Ajouter' }).disabled).toBe(true);

  await press(/Magasin 1$/);
  await press('Page 3');
  await press(/Magasin 17/);
  await press('Semaine', 'tab');
  await press(/Magasin 2/);
  await press(/Magasin 1$/);
  expect(screen.getByTestId('selection-badge').textContent).toBe('2');

  const weekAgo = new Date();
  weekAgo.setDate(weekAgo.getDate() - 7);
  expect(sent.at(-1)).toMatch(
    new RegExp(`count=8&customer=7&.*offset=0&doc-creation-date>=${formatIsoDay(weekAgo)}&doc-f`),
  );
  await press('Ajouter');
  await waitFor(() => expect(onSubmit).toHaveBeenCalledWith([picture(17), picture(2)]));
});

import { fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list } from '../../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { appStore } from '../../../core/store/appStore';
import { forgetDrafts } from '../../../core/store/drafts';
import { AddMediaControl } from './AddMediaControl';

// The page of unit tests has no canvas, so the journeys test the compression.
vi.mock('./compressImage', () => ({ compressImage: async (file: File) => file }));

beforeEach(() => void answerRequests({ 'media-hierarchy': list() }));
afterEach(() => forgetDrafts('visit 1'));

const file = new File(['abc'], 'rayon.jpg');
const previews = () => screen.queryAllByRole('dialog', { name: 'Joindre un média', hidden: true });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

async function choosePhoto() {
  fireEvent.change(document.getElementById('media-gallery') as Element, { target: { files: [file] } });
  await screen.findByRole('dialog');
}

test('a photo whose upload failed waits at its own record, in one preview, with comment and settings', async () => {
  const onSubmit = vi.fn().mockRejectedValueOnce(new Error('Pas de réseau'));
  const control = (draftOf: string) => <AddMediaControl draftOf={draftOf} onSubmit={onSubmit} mainImg />;
  const first = renderInApp(control('visit 1'));
  await choosePhoto();
  expect(appStore.getState().ui.settings.showMenu).toBe(false);
  fireEvent.change(screen.getByPlaceholderText('Commentaire'), { target: { value: 'Vu' } });
  fireEvent.click(screen.getByLabelText('Définir comme image principale'));
  press('Insérer');
  await screen.findByText('Pas de réseau');
  first.unmount();

  const other = renderInApp(control('visit 2'));
  expect(previews()).toEqual([]);
  other.unmount();

  renderInApp(
    <>
      {control('visit 1')}
      {control('visit 1')}
    </>,
  );
  expect(previews()).toHaveLength(1);
  expect(onSubmit).toHaveBeenCalledOnce();
  press('Insérer');
  await waitFor(() => expect(previews()).toEqual([]));
  expect(onSubmit).toHaveBeenLastCalledWith(file, 'Vu', '', '', false);
  expect(appStore.getState().ui.settings.showMenu).toBe(true);
});

test('a user who leaves during an upload and comes back sees it end, and cannot send the photo twice', async () => {
  let stored = () => {};
  const upload = new Promise<void>((resolve) => {
    stored = resolve;
  });
  const control = <AddMediaControl draftOf="visit 1" onSubmit={() => upload} />;
  const first = renderInApp(control);
  await choosePhoto();
  press('Insérer');
  first.unmount();

  renderInApp(control);
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Insérer' }).disabled).toBe(true);
  stored();
  await waitFor(() => expect(previews()).toEqual([]));
});

test('"cancel" discards the photo: the next one starts afresh, and is a main image only if that is offered', async () => {
  const onSubmit = vi.fn();
  const theme = { dccla_dtb_id: '0', dccla_uid: '5' };
  renderInApp(<AddMediaControl draftOf="visit 1" onSubmit={onSubmit} preSelectCat={theme} />);
  await choosePhoto();
  fireEvent.change(screen.getByPlaceholderText('Commentaire'), { target: { value: 'Flou' } });
  press('Annuler');
  expect(previews()).toEqual([]);
  await choosePhoto();
  press('Insérer');
  expect(onSubmit.mock.calls).toEqual([[file, '', '0', '5', false]]);
});

import { fireEvent, screen, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import '../../../core/translator';
import { CreationSpeedDial } from './CreationSpeedDial';

const dial = () => screen.queryByRole('button', { name: 'Créer' });

function entries() {
  fireEvent.click(dial() as HTMLElement);
  const group = screen.queryByRole('group');
  return group ? within(group).getAllByRole('button') : [];
}

test('each of the eight entries runs its own action and closes the menu', () => {
  const done: string[] = [];
  const kinds = ['Visit', 'Note', 'Collection', 'Order', 'Litigation', 'Contact'];
  const props = kinds.flatMap((kind) => [
    [`canCreate${kind}`, true],
    [`onCreate${kind}`, () => done.push(kind)],
  ]);
  renderInApp(
    <>
      <CreationSpeedDial showFabs showAddPhotos {...Object.fromEntries(props)} />
      {['media-gallery', 'media-camera'].map((id) => (
        <input key={id} id={id} hidden onClick={() => done.push(id)} />
      ))}
    </>,
  );
  const labels = [...Array(8).keys()].map((place) => {
    const entry = entries()[place] as HTMLElement;
    fireEvent.click(entry);
    return entry.textContent;
  });
  expect(labels.join()).toBe('Visite,Note,Relevé,Commande,Réclamation,Contact,Galerie,Appareil photo');
  expect(done).toEqual([...kinds, 'media-gallery', 'media-camera']);
});

test.each([
  [{ canCreateOrder: true, showAddPhotos: true, onCreateVisit: vi.fn() }, ['Commande', 'Galerie', 'Appareil photo']],
  [{ canCreateOrder: true, disabled: true }, []],
])('with %j the menu offers %j', (props, labels) => {
  renderInApp(<CreationSpeedDial showFabs {...props} />);
  expect(entries().map((entry) => entry.textContent)).toEqual(labels);
});

test('the button shows only with `showFabs`', () => {
  renderInApp(<CreationSpeedDial canCreateOrder />);
  expect(dial()).toBeNull();
});

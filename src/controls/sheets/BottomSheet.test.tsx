/*
 * Checks that clicks inside either form of sheet never open the card around it. React passes
 * events up the component tree even out of a portal, so the card would get them unless the sheet
 * stopped them.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { EventCatcher } from '../EventCatcher';
import '../../core/translator';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import { SheetTitleBar } from './SheetTitleBars';

// The mocks are shared by both cases: without clearing, the second would count two calls of
// `close`.
afterEach(() => {
  cleanup();
  document.body.replaceChildren();
  vi.clearAllMocks();
});

const openCard = vi.fn();
const close = vi.fn();
const clear = vi.fn();

function showOnCard(sheet: Partial<BottomSheetProps>) {
  // The drawer draws nothing unless this element exists, so it is added before rendering.
  const portal = document.createElement('div');
  portal.id = 'modalBottomPortal';
  document.body.append(portal);
  render(
    <EventCatcher onClick={openCard}>
      <BottomSheet modalClosed={close} {...sheet}>
        <SheetTitleBar title="Filtrer" close={close} clearData={clear} disableDeleteBtn />
      </BottomSheet>
    </EventCatcher>,
  );
}

test.each([
  ['drawer', { show: true }],
  ['floating sheet', { show: false, isFloating: true, anchorRef: document.documentElement }],
])('a click in a %s stays there: the card around it does not open', (_, sheet) => {
  showOnCard(sheet);
  fireEvent.click(screen.getByText('Effacer'));
  expect(clear).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Fermer'));
  expect(close).toHaveBeenCalledOnce();
  expect(openCard).not.toHaveBeenCalled();
});

import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import '../../../core/translator';
import type { ActivityKind } from '../activityKind';
import type { Activities } from '../useActivities';
import { CompactCreateMenu } from './CompactCreateMenu';

test('the menu adds records of any kind, even one without a fixed place in it', () => {
  const startCreation = vi.fn();
  const row = { kind: { Glyph: () => null, noneText: 'no-planogram' }, creation: { text: 'add-plano' } };
  renderInApp(
    <CompactCreateMenu
      activities={{ canCreate: () => true, isOffered: () => true, startCreation } as unknown as Activities}
      kinds={['orders', 'planograms'].map((name) => ({ name, ...row }) as unknown as ActivityKind)}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Créer' }));
  fireEvent.click(screen.getByRole('button', { name: 'Créer un planogramme' }));
  expect(startCreation.mock.calls).toEqual([['planograms']]);
});

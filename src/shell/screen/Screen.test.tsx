import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Link } from 'react-router';
import { expect, test } from 'vitest';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { appStore } from '../../core/store/appStore';
import { Screen } from './Screen';

test('a screen that goes on to the next record in place is found again under the new address', async () => {
  renderInApp(
    <Screen title="Emplacement">
      <Link to="/subcustomer/2">Suivant</Link>
    </Screen>,
    '/subcustomer/1',
  );
  fireEvent.click(await screen.findByRole('link', { name: 'Suivant' }));
  await waitFor(() =>
    expect(appStore.getState().breadcrumbs).toMatchObject([{ title: 'Emplacement', path: '/subcustomer/2' }]),
  );
});

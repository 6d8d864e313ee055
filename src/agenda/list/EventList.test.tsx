import { screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';
import { answerRequests, list, record } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import type { VisitRecord } from '../../core/records/visit';
import { appStore } from '../../core/store/appStore';
import { setSelectedShelf } from '../../core/store/userSlice';
import type { TaskRecord } from '../events/agendaEvent';
import { useEvents } from '../events/useEvents';
import { EventList } from './EventList';

const visit = (name: string, more: Partial<VisitRecord> = {}) =>
  ({
    '@rel': 'customer-interaction',
    'id-resource': `1,${name}`,
    'slf-uid': 1,
    'cll-status': 0,
    'cll-date': '2019-12-31',
    'cll-start-time': '09:00:00',
    'cll-end-time': '10:00:00',
    '@can-modify': true,
    resource: { name },
    ...more,
  }) as VisitRecord;

const leave: TaskRecord = {
  '@rel': 'task',
  'id-resource': '1,5',
  date: '2019-12-31',
  'start-time': '14:00:00',
  'end-date': '2020-01-01',
  'end-time': '10:00:00',
  resource: { '@rel': 'app-type', 'apptp-name': 'Congé' },
};

const Day = () => <EventList visitList={useEvents({ from: '2019-12-31', to: '2019-12-31' }).events} />;

beforeEach(() => {
  appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 1 }));
  answerRequests({
    'customer-interaction/1,Halles/delete': record({}),
    'customer-interaction?': list(visit('Halles')),
    'task?': list(),
  });
});

test('a task shows on each of its days and opens as a whole; a visit of another shelf does not open', async () => {
  const { container } = renderInApp(<EventList visitList={[visit('Cave', { 'slf-uid': 2 }), leave]} displayYear />);
  expect(container.textContent).toMatch(/^31 décembre 2019 .*Cave.*14:00 - 23:59 ?20201 janvier 2020 .*00:00 - 10:00$/);
  expect(screen.queryByRole('button', { name: /Cave/ })).toBeNull();
  await userEvent.click(screen.getByText('00:00 - 10:00'));
  expect(screen.getByRole('dialog').textContent).toContain('31/12/2019 14:00→ 01/01/2020 10:00');
});

test('a week has seven days, and no event of another week', () => {
  const events = [visit('Halles', { resource: null }), visit('Cave', { 'cll-date': '2020-01-06' })];
  renderInApp(<EventList visitList={events} displayNoVisitDay refDay={{ year: 2020, month: 0, day: 5 }} />);
  expect(screen.getAllByText('Aucune visite')).toHaveLength(6);
  expect(screen.queryByText('Cave')).toBeNull();
});

test.each([{ 'cll-status': 3 }, { '@can-delete': false }, { '@can-modify': undefined }])(
  'a visit with %o cannot be deleted',
  async (more) => {
    renderInApp(<EventList visitList={[visit('Halles', more)]} />);
    await userEvent.click(screen.getByText('Halles'));
    expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Supprimer' }).disabled).toBe(true);
  },
);

test('a deleted visit disappears from the day that shows it', async () => {
  renderInApp(<Day />);
  await userEvent.click(await screen.findByText('Halles'));
  await userEvent.click(screen.getByRole('button', { name: 'Supprimer' }));
  await userEvent.click(within(screen.getByRole('dialog', { name: /Supprimer/ })).getByText('Confirmer'));
  await screen.findByText('Aucune visite');
});

import { toList } from '../../lists';
import type { Fields, ServerRecord } from '../../records';
import { day, time, weekDay } from '../days';
import { randomFrom } from '../random';
import { SHELVES } from '../shelves';
import { BUSY_COLLEAGUE, COLLEAGUES, DEMO, RAYONS } from '../team';
import { sampleVisit } from './sampleVisit';

/** Day from Monday of the present week, start, minutes, the status once its day is over, and what else is special. */
type Plan = [fromMonday: number, start: `${number}:${number}`, minutes: number, status?: number, more?: Fields];

const IMPORTANT = { 'cll-important': 1 };
const APPOINTMENT = { 'cll-with-rdv': 1 };
const BY_PHONE = { 'cll-type': 1 };
const LOCKED = { '@can-modify': false, '@can-delete': false };
const note = (text: string) => ({ 'cll-note': text });

/** The plans of "demo". The first is visit 1,9001. The two weeks after the next one are left empty. */
const DEMO_PLANS: Plan[] = [
  [0, '9:00', 60, 3, note('Deux facings gagnés sur les confitures.')],
  [0, '14:00', 90, 2, APPOINTMENT],
  [1, '10:00', 60, 1, { ...IMPORTANT, ...APPOINTMENT, ...note('Présenter la gamme de printemps.') }],
  [1, '15:30', 15, 0, BY_PHONE],
  [2, '9:00', 120, 0],
  [2, '9:30', 60, 0, IMPORTANT],
  [2, '10:00', 90, 0],
  [3, '8:30', 60, 0],
  [3, '10:00', 45, 0, APPOINTMENT],
  [3, '11:15', 45, 0],
  [3, '14:00', 60, 0],
  [3, '16:00', 60, 0, note('Passer par la réserve.\nDemander Mme Perrin.')],
  [4, '11:00', 60, 0, { ...LOCKED, ...note('Fixée par la direction régionale.') }],
  [5, '10:00', 60, 0, note('Animation du samedi.')],
  [-7, '9:00', 60, 3, note('Réassort complet.')],
  [-6, '10:30', 90, 3, APPOINTMENT],
  [-6, '15:00', 60, 3],
  [-5, '9:00', 45, 3, IMPORTANT],
  [-4, '14:00', 60, 2],
  [-3, '10:00', 60, 1],
  [7, '9:00', 60],
  [7, '11:00', 60, 0, APPOINTMENT],
  [8, '10:00', 60],
  [8, '14:30', 90, 0, IMPORTANT],
  [9, '8:30', 30, 0, BY_PHONE],
];

const RAYONS_PLANS: Plan[] = [0, 1, 2, 3, 4, 7, 8, 10].flatMap((fromMonday): Plan[] => [
  [fromMonday, '9:00', 90],
  [fromMonday, '14:00', 60, 0, { 'slf-uid': SHELVES.drinks }],
]);

/** Visits of the busy colleague's present week; with his ten tasks they make 150 events. */
const BUSY_VISITS = 140;

function colleaguePlans(usrUid: number): Plan[] {
  const random = randomFrom(usrUid);
  const start = (): Plan[1] => `${random.between(7, 18)}:${random.pick([0, 15, 30, 45])}`;
  const days =
    usrUid === BUSY_COLLEAGUE
      ? Array.from({ length: BUSY_VISITS }, (_, index) => index % 5)
      : [-7, -5, -3, 0, 0, 1, 2, 3, 3, 4, 7, 9, 10];
  return days.map((fromMonday) => [fromMonday, start(), random.pick([30, 45, 60]), fromMonday < 0 ? 3 : 0]);
}

/** The visits in the agendas of "demo", "rayons" and their colleagues, of last, this and next week. */
export function plannedVisits(customers: readonly ServerRecord[]): Fields[] {
  // Shops that no other sample is about, and that may be visited on both shelves.
  const shops = customers.filter(
    (customer) =>
      Number(customer['cmr-uid']) > 1100 &&
      customer['@can-call'] === 'true' &&
      toList(customer['cmr-shelf']).length > 1,
  );
  const agendas: [number, Plan[]][] = [
    [DEMO, DEMO_PLANS],
    [RAYONS, RAYONS_PLANS],
    ...(COLLEAGUES[DEMO] ?? []).map((usrUid): [number, Plan[]] => [usrUid, colleaguePlans(usrUid)]),
    [DEMO, [[6, '10:00', 60, 0, note('Marché du dimanche.')]]],
  ];
  return agendas
    .flatMap(([usrUid, plans]) => plans.map((plan) => ({ usrUid, plan })))
    .map(({ usrUid, plan: [fromMonday, start, minutes, status = 0, more] }, index) => {
      const [hour = 0, minute = 0] = start.split(':').map(Number);
      const end = hour * 60 + minute + minutes;
      const date = weekDay(fromMonday);
      return sampleVisit(
        9001 + index,
        shops[index % shops.length]?.['cmr-uid'],
        date < day(0) ? status : 0,
        [date, time(hour, minute), time(Math.floor(end / 60), end % 60)],
        { 'usr-uid': usrUid, ...more },
      );
    });
}

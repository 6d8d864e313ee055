/*
 * Draws past visits and a few future ones for each customer, then joins them with the surveyed
 * visits and the visits to run. The loop and `add` share one seeded source, so a draw added
 * anywhere changes the visits after it.
 */
import type { Fields, ServerRecord } from '../../records';
import { sampleVisit } from '../agenda/sampleVisit';
import { NEVER_VISITED_SHOP, visitsToRun } from '../agenda/visitsToRun';
import { day, time, weekDay } from '../days';
import { surveyedVisits } from '../questionnaires/surveyedVisits';
import { randomFrom } from '../random';
import { hasPlannedAgenda, PLANNED_DAYS } from '../team';
import { firstShelfOf } from './shelfLinks';

const REPORTS = [
  'Réassort complet, deux facings gagnés sur les confitures.',
  "Le chef de rayon demande une animation pour l'été.\nÀ rappeler avant vendredi.",
  'Rupture sur les sablés citron : commande passée.',
];

/**
 * Dates are zero-padded from year to day, so comparing the texts compares the days; both ends
 * count.
 */
const isPlannedDay = (date: string) => date >= weekDay(PLANNED_DAYS.first) && date <= weekDay(PLANNED_DAYS.last);

/** Visits of the last months, with and without a report, and for some customers one to come. */
export function sampleVisits(customers: readonly ServerRecord[], users: readonly ServerRecord[]): Fields[] {
  const random = randomFrom(67);
  const visits: Fields[] = [];
  const add = (customer: ServerRecord, fromToday: number) => {
    const drawn = random.percent(70) ? users[0] : random.pick(users);
    // The last user takes over a visit that would fall into a planned agenda. The swap itself
    // draws nothing, so later visits stay the same.
    const user = isPlannedDay(day(fromToday)) && hasPlannedAgenda(drawn?.['usr-uid']) ? users.at(-1) : drawn;
    const hour = random.between(8, 17);
    const status = fromToday >= 0 ? 0 : random.percent(92) ? 3 : 6;
    const shelf = firstShelfOf(customer);
    const start = time(hour, random.pick([0, 15, 30]));
    // The end is the next full hour: a visit from 14:15 ends at 15:00.
    visits.push(
      sampleVisit(1001 + visits.length, customer['cmr-uid'], status, [day(fromToday), start, time(hour + 1)], {
        'slf-uid': shelf,
        'usr-uid': user?.['usr-uid'],
        'cll-type': random.percent(85) ? 0 : 1,
        'cll-with-rdv': random.between(0, 1),
        'cll-important': random.percent(10) ? 1 : 0,
        'cll-note': status === 3 && random.percent(45) ? random.pick(REPORTS) : '',
      }),
    );
  };
  for (const customer of customers.filter((one) => one['is-customer'] === 1)) {
    for (let visit = random.between(0, 4); visit > 0; visit--) add(customer, -random.between(1, 300));
    // Picks by uid, not by chance: 1001 and 1007 leave 5, so they have a visit to come.
    if (Number(customer['cmr-uid']) % 6 === 5) add(customer, random.between(1, 45));
  }
  // The shop is dropped only after numbering, which leaves gaps in the uids but keeps the other
  // visits unchanged.
  return [...visits.filter((visit) => visit['cmr-uid'] !== NEVER_VISITED_SHOP), ...surveyedVisits(), ...visitsToRun()];
}

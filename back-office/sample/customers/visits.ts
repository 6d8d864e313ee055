import type { Fields, ServerRecord } from '../../records';
import { day, time } from '../days';
import { surveyedVisits } from '../questionnaires/surveyedVisits';
import { randomFrom } from '../random';

const REPORTS = [
  'Réassort complet, deux facings gagnés sur les confitures.',
  "Le chef de rayon demande une animation pour l'été.\nÀ rappeler avant vendredi.",
  'Rupture sur les sablés citron : commande passée.',
];

const STATUS_TEXTS: Record<number, string> = { 0: 'Prévu', 3: 'Réalisé, transmis', 6: 'Ineffectif, transmis' };

/** Visits of the last months, with and without a report, and for some customers one to come. */
export function sampleVisits(customers: readonly ServerRecord[], users: readonly ServerRecord[]): Fields[] {
  const random = randomFrom(67);
  const visits: Fields[] = [];
  const add = (customer: ServerRecord, fromToday: number) => {
    const user = random.percent(70) ? users[0] : random.pick(users);
    const hour = random.between(8, 17);
    const status = fromToday >= 0 ? 0 : random.percent(92) ? 3 : 6;
    const [link] = customer['cmr-shelf'] as Fields[];
    visits.push({
      'dtb-id': 1,
      'cll-uid': 1001 + visits.length,
      'cmr-uid': customer['cmr-uid'],
      'slf-uid': link?.['slf-uid'],
      'usr-uid': user?.['usr-uid'],
      'usr-first-name': user?.['first-name'],
      'usr-last-name': user?.['last-name'],
      'cll-status': status,
      'cll-status-text': STATUS_TEXTS[status],
      'cll-date': day(fromToday),
      'cll-start-time': time(hour, random.pick([0, 15, 30])),
      'cll-end-time': time(hour + 1),
      'cll-type': random.percent(85) ? 0 : 1,
      'cll-with-rdv': random.between(0, 1),
      'cll-important': random.percent(10) ? 1 : 0,
      'cll-with-notification': 0,
      'cll-note': status === 3 && random.percent(45) ? random.pick(REPORTS) : '',
      '@can-modify': status === 0,
      '@can-delete': status === 0,
    });
  };
  for (const customer of customers.filter((one) => one['is-customer'] === 1)) {
    for (let visit = random.between(0, 4); visit > 0; visit--) add(customer, -random.between(1, 300));
    if (Number(customer['cmr-uid']) % 6 === 5) add(customer, random.between(1, 45));
  }
  return [...visits, ...surveyedVisits()];
}

import type { Fields } from '../../records';
import { day, time } from '../days';
import { COLLEAGUE } from '../team';
import { sampleVisit } from './sampleVisit';

const SHOP_WITH_EVERYTHING = 1001;
const SHOP_THAT_ALLOWS_NOTHING = 1004;
/** A shop that nobody has visited before, and where nothing is mandatory. */
export const NEVER_VISITED_SHOP = 1011;

const REPORT = [
  'Vu Mme Perrin : d’accord pour une tête de gondole au printemps.',
  'Deux facings gagnés sur les confitures.',
  'À faire la prochaine fois : relever les prix des sablés.',
].join('\n');

/** A visit of "demo" that takes three quarters of an hour, so that it ends on its day whatever the hour. */
const visit = (uid: number, cmrUid: number, status: number, date: string, hour: number, more?: Fields) =>
  sampleVisit(uid, cmrUid, status, [date, time(hour), time(hour, 45)], more);

/** A visit in each state. Two are planned for the hour in which the back office starts: their time has come. */
export function visitsToRun(): Fields[] {
  const hour = new Date().getHours();
  return [
    visit(8011, SHOP_WITH_EVERYTHING, 0, day(0), hour, { 'cll-important': 1, 'cll-with-rdv': 1 }),
    visit(8012, SHOP_WITH_EVERYTHING, 3, day(-14), 10, { 'cll-note': REPORT }),
    visit(8013, SHOP_WITH_EVERYTHING, 2, day(-35), 15, { 'cll-note': 'Inventaire en cours : visite écourtée.' }),
    visit(8014, NEVER_VISITED_SHOP, 1, day(0), 6),
    visit(8015, 1010, 0, day(0), hour, { 'usr-uid': COLLEAGUE }),
    visit(8016, SHOP_THAT_ALLOWS_NOTHING, 0, day(30), 9),
  ];
}

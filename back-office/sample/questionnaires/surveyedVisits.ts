import type { Fields } from '../../records';
import { day, time } from '../days';
import { SHELVES } from '../shelves';

const visit = (uid: number, status: number, fromToday: number): Fields => ({
  'dtb-id': 1,
  'cll-uid': uid,
  'cmr-uid': 1001,
  'slf-uid': SHELVES.grocery,
  'usr-uid': 101,
  'cll-status': status,
  'cll-date': day(fromToday),
  'cll-start-time': time(7, 15),
  'cll-end-time': time(8),
  'cll-type': 0,
  'cll-with-rdv': 0,
  'cll-important': 0,
  'cll-with-notification': 0,
  'cll-note': '',
  '@can-modify': status === 1,
});

/** The shop that is asked everything has a visit in progress today, and one that is over. */
export const surveyedVisits = () => [visit(8001, 1, 0), visit(8002, 3, -21)];

import type { Fields } from '../../records';
import { SHELVES } from '../shelves';
import { DEMO } from '../team';

/** The values of a visit that nobody has set anything on yet. */
export const NEW_VISIT = {
  'cll-status': 0,
  'cll-with-rdv': 0,
  'cll-important': 0,
  'cll-with-notification': 0,
  'cll-note': '',
};

/** A plain visit of "demo" on the groceries, but for what `more` says. */
export const sampleVisit = (
  uid: number,
  cmrUid: unknown,
  status: number,
  [date, start, end]: [date: string, start: string, end: string],
  more?: Fields,
): Fields => ({
  ...NEW_VISIT,
  'dtb-id': 1,
  'cll-uid': uid,
  'cmr-uid': cmrUid,
  'slf-uid': SHELVES.grocery,
  'usr-uid': DEMO,
  'cll-status': status,
  'cll-date': date,
  'cll-start-time': start,
  'cll-end-time': end,
  'cll-type': 0,
  ...more,
});

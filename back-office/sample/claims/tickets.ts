import type { Fields } from '../../records';
import { day } from '../days';
import { SHELVES } from '../shelves';
import { DEMO } from '../team';
import { sampleClaim } from './claims';

export const TICKET_ORIGIN = 100;

/** The one location that has pictures, tickets and an inventory. */
export const FURNISHED_LOCATION = 3201;
export const INVENTORY_UID = 7020;

const elementCode = (place: number) => `BV1000${place}`;

/** The store check that lists what is installed at the location: one element in each status. */
export const sampleInventory = (model: number): Fields => ({
  'dtb-id': 1,
  uid: INVENTORY_UID,
  date: day(-90),
  status: 2,
  'cmr-uid': FURNISHED_LOCATION,
  'slf-uid': SHELVES.grocery,
  'brd-uid': 1,
  'clntp-uid': model,
  'usr-uid': DEMO,
  note: '',
  lines: Array.from({ length: 9 }, (_, place) => ({ 'prd-code': elementCode(place), order: place, value7: place + 1 })),
});

/** The tickets, numbered from `lit-uid` 6101 on. */
const TICKETS: [status: number, type: number, note: string, element?: number][] = [
  [1, 202, 'Deux spots sont éteints au-dessus du comptoir.'],
  [0, 102, 'Le coin du présentoir est fendu.', 0],
  [2, 203, 'Le comptoir n’a pas été nettoyé depuis les travaux.'],
  [3, 103, 'Le fronton a disparu pendant l’inventaire.', 0],
  [4, 102, 'Une tablette est rayée.', 2],
  [5, 205, 'Le magasin demande un second écran.'],
];

export const sampleTickets = (): Fields[] =>
  TICKETS.map(([status, type, note, element], place) =>
    sampleClaim(6101 + place, FURNISHED_LOCATION, 3 + place * 9, status, {
      'lit-type': type,
      'lit-org-type': TICKET_ORIGIN,
      'lit-note': note,
      ...(element !== undefined && { 'lit-info-a1': elementCode(element) }),
    }),
  );

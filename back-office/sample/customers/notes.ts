/*
 * Draws notes for the records whose `is-customer` is 1, all from one seeded source, then derives
 * the rights in a second pass. The order of the draws matters: one call more or less changes the
 * notes that follow it.
 */
import type { Fields, ServerRecord } from '../../records';
import { day, time } from '../days';
import { randomFrom } from '../random';
import { DEMO } from '../team';
import { firstShelfOf } from './shelfLinks';

const NOTES = [
  ['Réimplantation', 'Le rayon confitures change de place en mars.\nPrévoir une demi-journée sur site.'],
  ['Accueil', 'Demander M. Faure le matin, il part à 13 h.'],
  ['Impayé réglé', 'La facture de septembre est soldée.'],
  ['Concurrence', 'Tête de gondole concurrente jusqu’à la fin du mois.'],
  ['Livraison', 'Quai étroit : pas de camion de plus de 12 t.'],
] as const;

/** Notes on half of the customers, of any type; the second one of each is important. */
export function sampleNotes(customers: readonly ServerRecord[]): Fields[] {
  const random = randomFrom(53);
  const notes: Fields[] = [];
  for (const customer of customers.filter((one) => one['is-customer'] === 1)) {
    const shelf = firstShelfOf(customer);
    const count = random.percent(50) ? random.between(1, 4) : 0;
    // Index 1 takes type 1 without a draw, the others draw 0 or 2; a customer with a single note
    // thus has none of type 1.
    for (let index = 0; index < count; index++) {
      const [subject, note] = random.pick(NOTES);
      // The length is read before the push, so uids run on from 1001 across customers without
      // gaps.
      notes.push({
        'not-uid': 1001 + notes.length,
        'cmr-uid': customer['cmr-uid'],
        'slf-uid': shelf,
        date: `${day(-random.between(1, 500))} ${time(random.between(8, 18), random.between(0, 59))}`,
        'usr-uid': random.percent(70) ? DEMO : random.between(102, 118),
        subject,
        note,
        type: index === 1 ? 1 : random.pick([0, 2]),
        context: `cmr-shelf:${shelf},${customer['cmr-uid']}`,
        'lng-iso-code': null,
      });
    }
  }
  // Rights follow from the author drawn above.
  return notes.map((note) => ({
    ...note,
    '@can-modify': note['usr-uid'] === DEMO,
    '@can-delete': note['usr-uid'] === DEMO,
  }));
}

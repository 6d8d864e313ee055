/**
 * Crosses names with kinds, names outermost: uids 1 to 6 are the kinds of `Bellerive`, and uid 7
 * is `Marché Valdoré`, code `ENS007`.
 */
const KINDS = ['Marché', 'Halles', 'Comptoir', 'Épicerie', 'Super', 'Maison'];
const NAMES = [
  'Bellerive',
  'Valdoré',
  'Clairmont',
  'des Cimes',
  'Beauséjour',
  'du Levant',
  'Merisier',
  'Grand-Angle',
  "d'Émeraude",
  'Pré-Vert',
];

/** Sixty invented retail chains. */
export const sampleRetailers = () =>
  NAMES.flatMap((name) => KINDS.map((kind) => `${kind} ${name}`)).map((name, index) => ({
    'cmrch-uid': 1 + index,
    name,
    code: `ENS${String(1 + index).padStart(3, '0')}`,
    order: 1 + index,
  }));

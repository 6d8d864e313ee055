/*
 * Makes up people and phone numbers from the generator that the caller passes in. `somebody` draws
 * the sex first, because it decides which list the first name comes from, then the two names;
 * another order of draws would give other people from the same generator.
 */
import type { Random } from './random';

/**
 * Women's names stand first and men's second; `somebody` picks the row by that index.
 */
const FIRST_NAMES = [
  ['Camille', 'Élodie', 'Léa', 'Chloé', 'Manon', 'Inès', 'Françoise', 'Maëlys', 'Zoé', 'Anne-Sophie', 'Nathalie'],
  ['Thomas', 'Jérôme', 'Hugo', 'Loïc', 'Antoine', 'Mathéo', 'François', 'Jean-Marc', 'Karim', 'Raphaël', 'Gaël'],
] as const;

const LAST_NAMES = [
  'Perrin',
  'Delorme',
  'Besançon',
  'Chabert',
  'Vuillermoz',
  "D'Angelo",
  'Lefèvre',
  'Moulin',
  'Garnier',
  'Nuñez',
  'Hadjadj',
  'Roche-Brunet',
  'Collonge',
  'Tissot',
  'Faure',
  'Guichard',
  'Pelissier',
  'Ravier',
  'Marchand',
  'Sôchaux',
  'Thévenet',
  'Blanchet',
];

export interface Person {
  isWoman: boolean;
  firstName: string;
  lastName: string;
}

export function somebody(random: Random): Person {
  const isWoman = random.percent(50);
  return { isWoman, firstName: random.pick(FIRST_NAMES[isWoman ? 0 : 1]), lastName: random.pick(LAST_NAMES) };
}

/** "D'Angelo" as it stands in a login or an e-mail address: "dangelo". */
export const plainLetters = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[^a-z0-9]/gi, '')
    .toLowerCase();

/** Numbers that the French authority keeps free for films and samples. */
export const sampleMobile = (random: Random): string => `063998${String(random.between(0, 9999)).padStart(4, '0')}`;
/**
 * Padded to ten digits: a draw of 42 gives 0465710042.
 */
export const samplePhone = (random: Random): string => `046571${String(random.between(0, 9999)).padStart(4, '0')}`;

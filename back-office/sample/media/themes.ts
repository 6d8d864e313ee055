/*
 * Turns a short table into the records of the photo themes, a tree in which each theme names its
 * parent by number. Sample pictures refer to these numbers.
 */
import type { Fields } from '../../records';

type Theme = [uid: number, name: string, colour: number | null, parent?: number];

/** Red is the low byte of a colour. */
const THEMES: Theme[] = [
  [1, 'Linéaire', 0xe4660c],
  [11, 'Épicerie sucrée', 0x9e238c, 1],
  [111, 'Biscuits', 0x0bb0ff, 11],
  [112, 'Confitures', 0x3314e2, 11],
  [12, 'Épicerie salée', 0x586400, 1],
  [13, 'Rupture', null, 1],
  [2, 'Mise en avant', 0x0049d0],
  [21, 'Tête de gondole', 0xba436e, 2],
  [22, 'Présentoir', 0x867900, 2],
  [3, 'Magasin', null],
  [31, 'Façade', 0x588b68, 3],
  [4, 'Concurrence', 0x636e8d],
  [5, 'Produit abîmé', 0x2c37c9],
];

export function sampleThemes(): Fields[] {
  // Climbs from parent to parent: 111 has parent 11, which has parent 1, so its level is 2.
  // Parents must not form a loop, or this never ends.
  const levelOf = (parent?: number): number => (parent ? 1 + levelOf(THEMES.find(([uid]) => uid === parent)?.[3]) : 0);
  return THEMES.map(([uid, name, color, parent]) => ({
    'dtb-id': 0,
    'dccla-uid': uid,
    name,
    code: `TH${uid}`,
    color,
    type: 0,
    'type-text': 'Photo',
    level: levelOf(parent),
    'dtb-up-id': parent ? 0 : null,
    'dccla-up-uid': parent ?? null,
  }));
}

/*
 * Holds the comments on claims 6001 and 6002, and the form of the id by which a picture refers to
 * a comment. Numbers come from the order of the list, which is therefore to be extended at its
 * end.
 */
import type { Fields } from '../../records';
import { day, time } from '../days';
import { COLLEAGUE, DEMO, MANAGER } from '../team';

/** The `id` of a comment, which its pictures hold in `doc-assoc-code`. */
export const commentId = (uid: number | string) => `note,${uid}`;

/** The comments on claims, numbered from `not-uid` 9001 on. */
const COMMENTS: [claim: number, author: number, daysAgo: number, text: string][] = [
  [6001, DEMO, 2, 'Les colis sont mis de côté en réserve, rien n’a été vendu.'],
  [6001, MANAGER, 2, 'Peux-tu nous envoyer une photo de l’étiquette de la palette ?'],
  [6001, DEMO, 1, 'La voici, avec le bon de livraison.'],
  [6001, COLLEAGUE, 1, 'Même transporteur, même problème chez moi la semaine dernière.'],
  [6001, MANAGER, 1, 'Réserve transmise au transporteur.\nL’avoir suivra sous huit jours.'],
  [6002, MANAGER, 3, 'La comptabilité vérifie la remise.'],
];

/**
 * The comments are numbered before the list is reversed, so the highest `not-uid` comes first.
 * Hour and minutes grow with the place: 9003 is written at 11:14. The minutes, 7 for each place,
 * would reach 63 with a tenth comment.
 */
export const sampleComments = (): Fields[] =>
  COMMENTS.map(([claim, author, daysAgo, note], place) => ({
    'not-uid': 9001 + place,
    context: `litigation:1,${claim}`,
    note,
    timestamp: `${day(-daysAgo)} ${time(9 + place, 7 * place)}`,
    'usr-uid': author,
    type: null,
    'lng-iso-code': null,
  })).reverse();

/*
 * Lists the pictures that belong to claim 6001, to one of its comments and to the furnished
 * location, then hands each plan to `samplePicture`. The plans carry no number of their own: their
 * place in the list gives it at the end.
 */
import type { Fields, Records } from '../../records';
import { samplePicture } from '../media/sampleFiles';
import { COLLEAGUE, DEMO, MANAGER } from '../team';
import { commentId } from './comments';
import { FURNISHED_LOCATION, INVENTORY_UID, sampleTickets } from './tickets';

type Picture = Omit<Parameters<typeof samplePicture>[0], 'uid'>;

const ofClaim: Picture = { cmrUid: 1001, attachedTo: ['LITIGATION', '1,6001'], daysAgo: 2 };
/**
 * It stays attached to the claim; `doc-assoc-code` alone ties it to the comment. 9003 is the third
 * entry of the comments' list, so that list must keep its order.
 */
const ofComment: Picture = { ...ofClaim, daysAgo: 1, fields: { 'doc-assoc-code': commentId(9003) } };
const atLocation = { cmrUid: FURNISHED_LOCATION, scene: 'display' } as const;

/** The pictures of a claim and one of its comments, of a location, its tickets and its inventory. */
export function claimPictures(records: Records): Fields[] {
  // By place this gives 6001 to 6004 for the claim and its comment, 6005 to 6008 for the location,
  // 6009 to 6014 for the six tickets and 6015 to 6021 for the inventory. The ticket pictures
  // repeat the formula of the tickets' own age, so each dates from the day its ticket was opened.
  const pictures: Picture[] = [
    { ...ofClaim, comment: 'Colis écrasés' },
    { ...ofClaim, comment: 'La palette à la réception' },
    ofComment,
    ofComment,
    ...[DEMO, MANAGER, COLLEAGUE, MANAGER].map((author, place) => ({
      ...atLocation,
      daysAgo: 35 + place * 20,
      comment: 'Comptoir de l’entrée',
      fields: { 'usr-uid': author },
    })),
    ...sampleTickets().map(
      (ticket, place): Picture => ({
        ...atLocation,
        attachedTo: ['LITIGATION', `1,${ticket['lit-uid']}`],
        daysAgo: 3 + place * 9,
      }),
    ),
    ...Array.from(
      { length: 7 },
      (_, place): Picture => ({
        ...atLocation,
        attachedTo: ['COLLECTION', `1,${INVENTORY_UID}`],
        daysAgo: 40 + place * 7,
        comment: `Présentoir, vue ${place + 1}`,
      }),
    ),
  ];
  return pictures.map((picture, place) => samplePicture({ ...picture, uid: 6001 + place }, records));
}

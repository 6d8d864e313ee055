import type { Fields, Records } from '../../records';
import { day } from '../days';
import { type Random, randomFrom } from '../random';
import { COLLEAGUE, DEMO, MANAGER } from '../team';
import { samplePicture } from './sampleFiles';

const SUBJECTS = [
  { theme: 111, scene: 'shelf', comment: 'Deux facings gagnés sur les sablés.' },
  { theme: 21, scene: 'display', comment: 'Tête de gondole montée ce matin.\nÀ réassortir vendredi.' },
  { theme: 112, scene: 'shelf', comment: 'Nouvelle implantation des confitures.' },
  { theme: 31, scene: 'shopFront', comment: 'Entrée du magasin après les travaux.' },
  { theme: 13, scene: 'shelf', comment: 'Rupture constatée, commande passée.' },
  { theme: 22, scene: 'display', comment: "Présentoir placé dans l'allée centrale." },
  { theme: 12, scene: 'shelf', comment: 'Rayon conforme au planogramme.' },
  { theme: 4, scene: 'display', comment: 'Offre concurrente\u00a0: deux pour le prix d’un.' },
] as const;

/** The users who take pictures. The first two are of the division of "demo", the others are not. */
const AUTHORS = [101, 105, 106, 108];
const SHOWCASE = 1001;

function anyPicture(random: Random, uid: number, cmrUid: number, daysAgo: number) {
  const { theme, scene, comment } = random.pick(SUBJECTS);
  return {
    uid,
    cmrUid,
    daysAgo,
    scene,
    theme: random.percent(88) ? theme : undefined,
    comment: random.percent(65) ? comment : '',
    size: random.percent(25) ? ([750, 1000] as const) : undefined,
    fields: { 'usr-uid': random.percent(50) ? DEMO : random.pick(AUTHORS) } as Fields,
  };
}

/** The members that set some pictures of the showcase apart, by `doc-uid`. */
const REMARKABLE: Record<number, Partial<Parameters<typeof samplePicture>[0]>> = {
  101: SUBJECTS[0],
  102: SUBJECTS[1],
  103: { theme: undefined, comment: '' },
  104: { ...SUBJECTS[2], fields: { 'usr-uid': MANAGER, '@can-modify': false } },
  105: { ...SUBJECTS[3], fields: { 'usr-uid': COLLEAGUE, '@can-delete': false } },
  106: { ...SUBJECTS[6], size: [320, 80], comment: 'Bandeau de rayon.' },
};
const LOST_FILE = 109;

function showcasePictures(random: Random, records: Records): Fields[] {
  return Array.from({ length: 34 }, (_, index) => {
    const uid = 101 + index;
    // Two of today, one for each day of three weeks, then back into last year.
    const daysAgo = index < 22 ? Math.max(0, index - 1) : (index - 20) * 30;
    const picture = samplePicture({ ...anyPicture(random, uid, SHOWCASE, daysAgo), ...REMARKABLE[uid] }, records);
    // A copy of the record has no file: it stays with the record that it was given to.
    return uid === LOST_FILE ? { ...picture } : picture;
  });
}

function visitPictures(random: Random, records: Records): Fields[] {
  const visits = records
    .all('customer-interaction')
    .filter((visit) => visit['cmr-uid'] === SHOWCASE && visit['cll-status'] === 3)
    .slice(0, 2);
  return visits.flatMap((visit, place) => {
    const daysAgo = Math.round((Date.parse(day(0)) - Date.parse(String(visit['cll-date']))) / 86_400_000);
    return [0, 1, 2].map((index) => {
      const picture = anyPicture(random, 201 + 3 * place + index, SHOWCASE, daysAgo);
      return samplePicture({ ...picture, attachedTo: ['CALL_DATA', visit['id-resource']] }, records);
    });
  });
}

/** Many pictures of one customer and of his visits; a few, one or none of the next twenty. */
export function customerPictures(records: Records): Fields[] {
  const random = randomFrom(83);
  const others = Array.from({ length: 20 }, (_, index) => SHOWCASE + 1 + index)
    .filter((cmrUid) => records.find('customer', cmrUid))
    .flatMap((cmrUid) => Array<number>([0, 1, 3, 0, 2][cmrUid % 5] ?? 0).fill(cmrUid))
    .map((cmrUid, index) => samplePicture(anyPicture(random, 301 + index, cmrUid, 1 + index), records));
  return [...showcasePictures(random, records), ...others, ...visitPictures(random, records)];
}

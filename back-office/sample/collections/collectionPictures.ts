import type { Fields, Records } from '../../records';
import { samplePicture } from '../media/sampleFiles';

const COMMENTS = ['Le rayon à mon arrivée.', 'Rupture sur les sablés.', 'Après remise en ordre.'];

/** Those of the check that is in progress at the showcase. */
export const collectionPictures = (records: Records): Fields[] =>
  COMMENTS.map((comment, index) =>
    samplePicture(
      {
        uid: 7001 + index,
        cmrUid: 1001,
        attachedTo: ['COLLECTION', '1,7001'],
        daysAgo: 0,
        scene: 'shelf',
        theme: 12,
        comment,
      },
      records,
    ),
  );

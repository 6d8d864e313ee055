import type { Fields, Records } from '../../records';
import { samplePicture } from './sampleFiles';

/** The shelves as they stood at today's store check of customer 1001. */
export const collectionPictures = (records: Records): Fields[] =>
  [111, 112, 13].map((theme, index) =>
    samplePicture(
      { uid: 2001 + index, cmrUid: 1001, attachedTo: ['COLLECTION', '1,7001'], daysAgo: 0, theme, scene: 'shelf' },
      records,
    ),
  );

import type { Fields, Records } from '../../records';
import { claimPictures } from '../claims/claimPictures';
import { collectionPictures } from './collectionPictures';
import { customerPictures } from './customerPictures';
import { marketingMedia } from './marketingMedia';

/** A kind of record that has sample pictures or documents adds its function here. */
const sources: ((records: Records) => Fields[])[] = [
  customerPictures,
  collectionPictures,
  marketingMedia,
  claimPictures,
];

export const sampleMedia = (records: Records): Fields[] => sources.flatMap((source) => source(records));

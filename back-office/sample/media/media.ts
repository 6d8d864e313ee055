import type { Fields, Records } from '../../records';
import { collectionPictures } from './collectionPictures';
import { customerPictures } from './customerPictures';

/** A kind of record that has sample pictures or documents adds its function here. */
const sources: ((records: Records) => Fields[])[] = [customerPictures, collectionPictures];

export const sampleMedia = (records: Records): Fields[] => sources.flatMap((source) => source(records));

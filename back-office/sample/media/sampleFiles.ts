import type { Fields, Records } from '../../records';
import { contextOf } from '../../resources/media/mediaContexts';
import { linksOf, withFile } from '../../resources/media/mediaFiles';
import { day, time } from '../days';
import { drawPng } from '../files/drawPng';
import { type PdfPage, writePdf } from '../files/writePdf';
import { DEMO } from '../team';

/** The members that every sample file has. */
interface SampleFile {
  /** `doc-uid`, and the seed of the drawing. Files of customers and their visits have numbers below 2000. */
  uid: number;
  cmrUid?: number;
  /** `doc-assoc-table` and `id-resource` of its record; without it the picture is the customer's own. */
  attachedTo?: [table: string, id: string];
  daysAgo: number;
  comment?: string;
  /** Members that replace the record's own, such as another author or a missing right. */
  fields?: Fields;
}

interface SamplePicture extends SampleFile, Pick<NonNullable<Parameters<typeof drawPng>[1]>, 'scene'> {
  /** `dccla-uid` */
  theme?: number;
  size?: readonly [width: number, height: number];
}

function sampleRecord({ uid, cmrUid, attachedTo, daysAgo, comment = '' }: SampleFile, records: Records): Fields {
  const [table, id] = attachedTo ?? ['CUSTOMER', `,${cmrUid}`];
  const [dtbId, assocUid] = id.split(',');
  // Just after midnight today: a photo that is taken now is the newest at any hour.
  const taken = `${day(-daysAgo)} ${daysAgo === 0 ? time(0) : time(9 + (uid % 9), uid % 60)}`;
  const record = {
    'dtb-id': 1,
    'doc-uid': uid,
    'doc-description': comment,
    'doc-creation-date': taken,
    'doc-update-date': taken,
    'doc-assoc-table': table,
    'doc-assoc-dtb-id': dtbId ? Number(dtbId) : null,
    'doc-assoc-uid': Number(assocUid),
    'doc-nature': attachedTo ? 0 : 1,
    'cmr-uid': cmrUid,
    'usr-uid': DEMO,
    '@can-modify': true,
    '@can-delete': true,
  };
  return { ...record, ...contextOf(record, records) };
}

const named = (name: string) => ({ 'doc-title': name, 'dbl-name': name });

/** The record of a picture, which is drawn when it is first asked for. Every second one has a thumbnail of its own. */
export function samplePicture(picture: SamplePicture, records: Records): Fields {
  const { uid, theme, scene, size: [width, height] = [1000, 750] } = picture;
  const record = {
    ...sampleRecord(picture, records),
    ...named(`photo-${uid}.png`),
    'doc-type': 'png',
    'dbl-type': 'png',
    'doc-format': 'image/png',
    'doc-format-text': 'Image PNG',
    'dccla-dtb-id': theme ? 0 : null,
    'dccla-uid': theme ?? null,
    link: linksOf(`1,${uid}`, uid % 2 === 0),
    ...picture.fields,
  };
  const drawn = new Map<boolean, Buffer>();
  return withFile(record, (isSmall) => {
    const scale = isSmall ? Math.min(1, 400 / Math.max(width, height)) : 1;
    const bytes =
      drawn.get(isSmall) ??
      drawPng(uid, { width: Math.round(width * scale), height: Math.round(height * scale), scene });
    drawn.set(isSmall, bytes);
    return bytes;
  });
}

/** The record of a PDF. The documents of a marketing operation are attached to the table "MKO". */
export function sampleDocument(document: SampleFile & { name: string; pages: PdfPage[] }, records: Records): Fields {
  const record = {
    ...sampleRecord(document, records),
    ...named(document.name),
    'doc-type': 'pdf',
    'dbl-type': 'application/pdf',
    'doc-format': 'application/pdf',
    'doc-format-text': 'Document PDF',
    link: linksOf(`1,${document.uid}`, false),
    ...document.fields,
  };
  return withFile(record, () => writePdf(document.pages));
}

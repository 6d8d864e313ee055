import { fileToBase64, imageMimeSubtype } from '../../core/files/files';
import { apiClient } from '../../core/server/apiClient';
import { singleRecord } from '../../core/server/envelope';
import { buildQueryString } from '../../core/server/urls';
import { type ClassId, extensionOf, type MediaRecord } from './mediaRecord';

type Id = number | string;

const LONGEST_NAME = 80;

/** The one way by which a picture reaches the server. `fields` say what it belongs to; gives the new record. */
export async function uploadMedia(
  file: File,
  fields: MediaRecord,
  path: 'media' | 'media/' = 'media',
): Promise<MediaRecord> {
  const name = file.name.slice(0, LONGEST_NAME);
  const extension = extensionOf(file.name);
  const data = await fileToBase64(file);
  const resource = {
    '@rel': 'media',
    'doc-title': name,
    'dbl-name': name,
    'doc-type': extension,
    'dbl-type': extension,
    'doc-format': `image/${imageMimeSubtype(extension)}`,
    ...fields,
    content: { '@encoding': 'base64', data },
  };
  return singleRecord(await apiClient.apiPost(`${path}${buildQueryString()}`, { resource }));
}

/** The fields that attach a picture to a record of the server's `table`, at a customer. */
export const attachedTo = (table: string, dtbId: Id, uid: Id, cmrUid: Id): MediaRecord => ({
  'doc-assoc-table': table,
  'doc-assoc-dtb-id': dtbId,
  'doc-assoc-uid': uid,
  'cmr-uid': cmrUid,
});

/** Theme and comment. */
export const filedAs = (comment: string | undefined, dtbId: ClassId = null, dcclaUid: ClassId = null): MediaRecord => ({
  'doc-description': comment,
  'dccla-dtb-id': dtbId,
  'dccla-uid': dcclaUid,
});

export const uploadCustomerImage = (cmrUid: Id, file: File, comment = '', classDtbId?: ClassId, classUid?: ClassId) =>
  uploadMedia(file, {
    'doc-assoc-table': 'CUSTOMER',
    'doc-assoc-uid': cmrUid,
    'cmr-uid': cmrUid,
    ...filedAs(comment, classDtbId, classUid),
  });

export function uploadVisitImage(
  visitId: string,
  file: File,
  cmrUid: Id,
  slfUid: number | undefined,
  comment = '',
  classDtbId: ClassId = 'null',
  classUid: ClassId = 'null',
) {
  const [dtbId = '', cllUid = ''] = visitId.split(',');
  return uploadMedia(file, {
    ...attachedTo('CALL_DATA', dtbId, cllUid, cmrUid),
    'slf-uid': slfUid,
    ...filedAs(comment, classDtbId, classUid),
  });
}

export const uploadCollectionImage = (
  dtbId: Id,
  uid: Id,
  cmrUid: Id,
  file: File,
  comment = '',
  classDtbId?: ClassId,
  classUid?: ClassId,
) => uploadMedia(file, { ...attachedTo('COLLECTION', dtbId, uid, cmrUid), ...filedAs(comment, classDtbId, classUid) });

export const uploadContractImage = (
  file: File,
  dtbId: Id,
  uid: Id,
  cmrUid: Id,
  comment = '',
  classDtbId?: ClassId,
  classUid?: ClassId,
) =>
  uploadMedia(file, { ...attachedTo('MKO_CONTRACT', dtbId, uid, cmrUid), ...filedAs(comment, classDtbId, classUid) });

export function uploadLitigationImage(
  file: File,
  dtbId: Id,
  uid: Id,
  cmrUid: Id,
  comment = '',
  classDtbId?: ClassId,
  classUid?: ClassId,
) {
  // Database 0 is a database.
  const hasTheme = classDtbId !== undefined && classDtbId !== null && Boolean(classUid);
  return uploadMedia(file, {
    ...attachedTo('LITIGATION', dtbId, uid, String(cmrUid)),
    ...(hasTheme ? filedAs(comment, classDtbId, classUid) : { 'doc-description': comment }),
  });
}

/** `code` tells which part of the claim the picture belongs to. */
export const uploadLitigationCodedImage = (
  file: File,
  dtbId: Id,
  uid: Id,
  code: string,
  cmrUid: Id,
  classDtbId?: ClassId,
  classUid?: ClassId,
) =>
  uploadMedia(
    file,
    {
      ...attachedTo('LITIGATION', dtbId, uid, cmrUid),
      'doc-assoc-code': code,
      ...filedAs(undefined, classDtbId, classUid),
    },
    'media/',
  );

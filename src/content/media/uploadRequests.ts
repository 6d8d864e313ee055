import { fetchFile } from '../../core/files/fetchFile';
import { fileToBase64, imageMimeSubtype } from '../../core/files/files';
import { addingTo } from '../../core/lists/historyLists';
import { apiClient } from '../../core/server/apiClient';
import { createOnce, hasMembers } from '../../core/server/createOnce';
import { createdRecord } from '../../core/server/requiredRecord';
import { buildQueryString, type Id } from '../../core/server/urls';
import { appStore } from '../../core/store/appStore';
import { type ClassId, extensionOf, type MediaRecord, withImageUrls } from './mediaRecord';
import { fetchCustomerMediaByClass } from './mediaRequests';

const LONGEST_NAME = 80;

/** An upload whose answer was lost is looked for by `MARKS`, among this many of the customer's newest pictures. */
const NEWEST = 10;
const MARKS = ['dbl-name', 'doc-description', 'doc-assoc-table', 'doc-assoc-uid'] as const;

/** Finds an upload whose answer was lost. Compares the bytes too, because a camera may give all its photos one name. */
async function findUploaded(sent: MediaRecord, data: string): Promise<MediaRecord | undefined> {
  const { resource: newest } = await fetchCustomerMediaByClass(sent['cmr-uid'] ?? '', NEWEST);
  const marks = Object.fromEntries(MARKS.map((name) => [name, sent[name]]));
  const themeOf = (media: MediaRecord) => Number(media['dccla-uid']) || 0;
  const candidates = newest.filter((media) => hasMembers(media, marks) && themeOf(media) === themeOf(sent));
  for (const media of candidates) {
    const url = withImageUrls([media], appStore.getState().auth.token)[0]?.imageUrl;
    if (url && (await fileToBase64(await fetchFile(url))) === data) return media;
  }
  return undefined;
}

/**
 * Uploads a picture, and returns its new record. `fields` say which record it belongs to. All uploads go through here.
 */
export async function uploadMedia(
  file: File,
  fields: MediaRecord,
  path: 'media' | 'media/' = 'media',
): Promise<MediaRecord> {
  const name = file.name.slice(0, LONGEST_NAME);
  const extension = extensionOf(file.name);
  const data = await fileToBase64(file);
  const resource = {
    '@rel': 'media' as const,
    'doc-title': name,
    'dbl-name': name,
    'doc-type': extension,
    'dbl-type': extension,
    'doc-format': `image/${imageMimeSubtype(extension)}`,
    ...fields,
    content: { '@encoding': 'base64', data },
  };
  const upload = createOnce<MediaRecord>({
    sent: resource,
    create: async () => createdRecord(await apiClient.apiPost(`${path}${buildQueryString()}`, { resource })),
    find: () => findUploaded(resource, data),
  });
  return addingTo('mediaList', upload);
}

/** The fields that attach a picture to a record of the server's `table`, at a customer. */
export const attachedTo = (table: string, dtbId: Id, uid: Id, cmrUid: Id): MediaRecord => ({
  'doc-assoc-table': table,
  'doc-assoc-dtb-id': dtbId,
  'doc-assoc-uid': uid,
  'cmr-uid': cmrUid,
});

/** The fields for a picture's comment and theme. */
export const filedAs = (comment: string | undefined, dtbId: ClassId = null, dcclaUid: ClassId = null): MediaRecord => ({
  'doc-description': comment,
  'dccla-dtb-id': dtbId,
  'dccla-uid': dcclaUid,
});

type Filing = [comment?: string, classDtbId?: ClassId, classUid?: ClassId];

const commentedAs = (...[comment = '', ...theme]: Filing) => filedAs(comment, ...theme);

export const uploadCustomerImage = (cmrUid: Id, file: File, ...filing: Filing) =>
  uploadMedia(file, {
    'doc-assoc-table': 'CUSTOMER',
    'doc-assoc-uid': cmrUid,
    'cmr-uid': cmrUid,
    ...commentedAs(...filing),
  });

export function uploadVisitImage(
  visitId: string,
  file: File,
  cmrUid: Id,
  slfUid: number | undefined,
  ...filing: Filing
) {
  const [dtbId = '', cllUid = ''] = visitId.split(',');
  const [comment = '', classDtbId = 'null', classUid = 'null'] = filing;
  return uploadMedia(file, {
    ...attachedTo('CALL_DATA', dtbId, cllUid, cmrUid),
    'slf-uid': slfUid,
    ...filedAs(comment, classDtbId, classUid),
  });
}

const uploadTo =
  (table: string) =>
  (file: File, dtbId: Id, uid: Id, cmrUid: Id, ...filing: Filing) =>
    uploadMedia(file, { ...attachedTo(table, dtbId, uid, cmrUid), ...commentedAs(...filing) });

export const uploadCollectionImage = uploadTo('COLLECTION');
export const uploadContractImage = uploadTo('MKO_CONTRACT');

export function uploadLitigationImage(file: File, dtbId: Id, uid: Id, cmrUid: Id, ...filing: Filing) {
  const [comment = '', classDtbId, classUid] = filing;
  // 0 is the id of a database, so it must not count as missing.
  const hasTheme = classDtbId !== undefined && classDtbId !== null && Boolean(classUid);
  return uploadMedia(file, {
    ...attachedTo('LITIGATION', dtbId, uid, String(cmrUid)),
    ...(hasTheme ? filedAs(comment, classDtbId, classUid) : { 'doc-description': comment }),
  });
}

/** `code` tells which part of the claim the picture belongs to. */
export const uploadLitigationCodedImage = (file: File, dtbId: Id, uid: Id, code: string, cmrUid: Id) =>
  uploadMedia(
    file,
    { ...attachedTo('LITIGATION', dtbId, uid, cmrUid), 'doc-assoc-code': code, ...filedAs(undefined) },
    'media/',
  );

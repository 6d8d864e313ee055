import type { CustomerRecord } from '../../core/records/customer';
import { findByRel, toArray } from '../../core/server/envelope';
import { pictureUrl } from '../../core/server/urls';

/** An id of a theme: a number from the server, a text from the preview. Null and the empty text mean no theme. */
export type ClassId = number | string | null | undefined;

interface MediaLink {
  '@href'?: string;
  /** "content" marks the link to the file. */
  '@rel'?: string;
}

/** A picture or a document, kept for a customer, a visit, a store check, a claim or an agreement. */
export interface MediaRecord {
  '@rel'?: 'media';
  /** The picture's path on the server, and that of its screen. A picture without one is not saved yet. */
  '@href'?: string;
  'id-resource'?: string;
  'dtb-id'?: number;
  'doc-uid'?: number;
  'doc-title'?: string;
  /** The name of the file, also of a downloaded copy. */
  'dbl-name'?: string;
  'doc-type'?: string;
  /** The extension of a picture, in any case; "application/pdf" for a PDF. */
  'dbl-type'?: string;
  'doc-format'?: string;
  'doc-format-text'?: string;
  /** The user's comment. */
  'doc-description'?: string;
  'doc-creation-date'?: string;
  'doc-update-date'?: string;
  /** The ids of the picture's theme. */
  'dccla-dtb-id'?: ClassId;
  'dccla-uid'?: ClassId;
  /** The kind of record that the picture is attached to, such as "CALL_DATA" for a visit, and that record's id. */
  'doc-assoc-table'?: string;
  'doc-assoc-dtb-id'?: number | string;
  'doc-assoc-uid'?: number | string;
  'doc-assoc-code'?: string;
  /** The kind of record that the picture is attached to, as lists name it: "customer-interaction" for a visit. */
  context?: string;
  'context-text'?: string;
  'cmr-uid'?: number | string;
  /** The user who added the picture. */
  'usr-uid'?: number;
  /** Only the pictures of a visit have a shelf. */
  'slf-uid'?: number;
  'doc-private'?: number;
  /** The links to the file and, if there are two, to its thumbnail. */
  link?: MediaLink | MediaLink[];
  resource?: unknown;
  /** Absent means allowed. */
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;

  /** Never sent to the server: made by `withImageUrls`, or the data address of a picture that is not saved yet. */
  imageUrl?: string;
  imageThumbnailUrl?: string;
  /** The file of a picture that is not saved yet. */
  file?: File;
}

/** The extensions that lists of pictures ask for: a picture stored with another one is never found again. */
export const pictureTypes = ['png', 'jpg', 'jpeg', 'jfif', 'bmp'];

/** The part of a file name after its last dot; the whole name when it has no dot. */
export const extensionOf = (fileName: string) => fileName.slice(fileName.lastIndexOf('.') + 1);

export const isPdf = (media: MediaRecord) => /^(application\/)?pdf$/i.test(media['dbl-type'] ?? '');

export const customerOfMedia = (media: MediaRecord | undefined) => findByRel<CustomerRecord>(media, 'customer');

function imageUrls(media: MediaRecord, token: string | null, size?: number): MediaRecord {
  const [file, thumbnail] = toArray(media.link).map((link) => link['@href']);
  if (!file) return {};
  const imageUrl = pictureUrl(file, token, size ? `width:${size},height:${size}` : undefined);
  if (thumbnail) return { imageUrl, imageThumbnailUrl: pictureUrl(thumbnail, token) };
  if (pictureTypes.includes(media['dbl-type']?.toLowerCase() ?? '')) {
    return { imageUrl, imageThumbnailUrl: pictureUrl(file, token, 'width:150,height:150,format:png') };
  }
  return isPdf(media) ? { imageUrl: pictureUrl(file, token) } : {};
}

/**
 * Copies the records, and adds the addresses of file and thumbnail; `size` asks for a smaller file. Call it while
 * rendering and store only the plain records: the addresses hold the access token, which expires.
 */
export function withImageUrls(
  records: readonly MediaRecord[] | null | undefined,
  token: string | null,
  size?: number,
): MediaRecord[] {
  return (records ?? []).map((media) => ({ ...imageUrls(media, token, size), ...media }));
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    documentList: MediaRecord;
    mediaList: MediaRecord;
  }
}

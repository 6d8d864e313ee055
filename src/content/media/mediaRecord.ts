import type { CustomerRecord } from '../../core/records/customer';
import { findByRel, toArray } from '../../core/server/envelope';
import { pictureUrl } from '../../core/server/urls';

/** A number as the server sends it, a text as the preview hands it over. Null and the empty text mean none. */
export type ClassId = number | string | null | undefined;

interface MediaLink {
  '@href'?: string;
  /** "content" for the file. */
  '@rel'?: string;
}

/** A picture or a document, kept for a customer, a visit, a store check, a claim or an agreement. */
export interface MediaRecord {
  '@rel'?: 'media';
  /** Also the route of its screen. A picture without one is not saved yet. */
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
  /** Its theme. */
  'dccla-dtb-id'?: ClassId;
  'dccla-uid'?: ClassId;
  /** The kind of record that it is attached to, such as "CALL_DATA" for a visit, and that record's id. */
  'doc-assoc-table'?: string;
  'doc-assoc-dtb-id'?: number | string;
  'doc-assoc-uid'?: number | string;
  'doc-assoc-code'?: string;
  /** The same kind as lists name it: "customer-interaction". */
  context?: string;
  'context-text'?: string;
  'cmr-uid'?: number | string;
  /** Who added it. */
  'usr-uid'?: number;
  /** Only the pictures of a visit have a shelf. */
  'slf-uid'?: number;
  'doc-private'?: number;
  /** Of two links the first is the file, the second its thumbnail. */
  link?: MediaLink | MediaLink[];
  resource?: unknown;
  /** Absent means allowed. */
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;

  /** Never sent: made by `withImageUrls`, or data addresses of a picture that is not saved yet. */
  imageUrl?: string;
  imageThumbnailUrl?: string;
  /** Of a picture that is not saved yet. */
  file?: File;
}

/** The extensions that lists of pictures ask for: a picture stored with another one is never found again. */
export const pictureTypes = ['png', 'jpg', 'jpeg', 'jfif', 'bmp'];

/** What follows the last dot; the whole name where it has none. */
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
 * Copies with the addresses of file and thumbnail; `size` asks for a smaller file. Call it when drawing and keep the
 * plain records: an address carries the token, which ends.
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

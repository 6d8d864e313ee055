import { type Answer, Refusal, textAnswer } from '../../answers';
import type { Fields } from '../../records';

/** Gives the bytes of a file, or of its thumbnail. */
type MediaFile = (isSmall: boolean) => Buffer;

/** The file of each record. Kept apart from the records, so that no answer ever carries one. */
const files = new WeakMap<Fields, MediaFile>();

/** Gives a stored record its file. The address of a record without one answers 404. */
export function withFile<Media extends Fields>(media: Media, file: MediaFile): Media {
  files.set(media, file);
  return media;
}

/** The formats of files, by their first bytes. */
const FORMATS = [
  { start: '\x89PNG', type: 'image/png', text: 'Image PNG' },
  { start: '\xff\xd8\xff', type: 'image/jpeg', text: 'Image JPEG' },
  { start: 'GIF8', type: 'image/gif', text: 'Image GIF' },
  { start: 'BM', type: 'image/bmp', text: 'Image BMP' },
  { start: 'RIFF', type: 'image/webp', text: 'Image WebP' },
  { start: '%PDF', type: 'application/pdf', text: 'Document PDF' },
];

/** A file's format by its bytes, whatever its name claims: the app sends JPEG under the name of a PNG. */
export const formatOf = (bytes: Buffer) =>
  FORMATS.find(({ start }) => bytes.toString('latin1', 0, start.length) === start) ?? {
    type: 'application/octet-stream',
    text: 'Fichier',
  };

export function fileAnswer(media: Fields | undefined, isSmall = false): Answer {
  const bytes = media && files.get(media)?.(isSmall);
  if (!bytes) throw new Refusal(404, 'Fichier non trouvé.');
  return textAnswer(bytes, formatOf(bytes).type);
}

/** The `link` of a record: its file, and where the server made one its thumbnail. */
export function linksOf(id: string, hasThumbnail: boolean) {
  const file = { '@rel': 'content', '@href': `/media/${id}/content` };
  return hasThumbnail ? [file, { '@rel': 'thumbnail', '@href': `/media/${id}/thumbnail` }] : file;
}

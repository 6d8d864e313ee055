import { notify } from '../page/notify';
import { logError } from '../server/envelope';
import { translator } from '../translator';
import { fetchFile } from './fetchFile';
import { saveFile } from './saveFile';

interface Download {
  url?: string;
  blob?: Blob | null;
  filename: string;
}

/** Saves a file that is at hand, or fetches it first, signed like any request. */
export async function downloadFile({ url, blob, filename }: Download): Promise<void> {
  const content = blob ?? (url && (await fetchFile(url, /\.html?$/i.test(filename))));
  if (!content) throw new Error('Missing blob or url');
  saveFile(content, filename);
}

/** The files that the user has just chosen. Empties the input, or the same file could not be chosen again. */
export function takeChosenFiles(input: HTMLInputElement): File[] {
  const files = [...(input.files ?? [])];
  input.value = '';
  return files;
}

/** Reads a file that the user has chosen, and tells him when that fails. */
export async function readChosen<T>(file: File, read: (file: File) => Promise<T>): Promise<T | undefined> {
  const content = await read(file).catch(logError);
  if (content) return content;
  notify('error', translator.t('file-unreadable', { name: file.name }));
  return undefined;
}

/** Reads a file as "data:image/jpeg;base64,...". */
export const fileToDataUrl = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });

/** The bytes of a file as a record carries them. */
export const fileToBase64 = async (file: Blob) => (await fileToDataUrl(file)).split('base64,')[1] ?? '';

const mimeSubtypes: Record<string, string> = { png: 'png', jpg: 'jpeg', gif: 'gif', svg: 'svg+xml' };

/** The part after "image/" in the MIME type of a file extension. */
export const imageMimeSubtype = (extension: string) => mimeSubtypes[extension] ?? extension;

import { apiClient } from '../server/apiClient';
import { failureStatus, plainFailure } from '../server/failureKinds';
import { sendRequest } from '../server/sendRequest';
import { translator } from '../translator';

async function fetchSigned(url: string): Promise<Blob> {
  try {
    return (await sendRequest({ url, responseType: 'blob' })).data;
  } catch (failure) {
    if (failureStatus(failure) !== 401) throw failure;
    return (await apiClient.manageErrors(failure)).data;
  }
}

/** Whether this is the web page of a proxy or Wi-Fi portal. Some servers call all files HTML: the content decides. */
const isWebPage = async (file: Blob) =>
  file.type.startsWith('text/html') && /^\s*</.test(await file.slice(0, 1024).text());

/**
 * Fetches the file at a complete address. Renews an expired token; the caller tells the user of any other failure. A
 * web page counts as no answer, unless `mayBePage` says that the file may be one.
 */
export async function fetchFile(url: string, mayBePage = false): Promise<Blob> {
  const file = await fetchSigned(url);
  if (mayBePage || !(await isWebPage(file))) return file;
  throw plainFailure(translator.t('connexion-no-response-from-server'));
}

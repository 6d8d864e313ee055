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

/** The page of a proxy or a Wi-Fi portal. Some servers call everything HTML, so the content decides. */
const isWebPage = async (file: Blob) =>
  file.type.startsWith('text/html') && /^\s*</.test(await file.slice(0, 1024).text());

/**
 * The file at a whole address. A token that has ended is renewed; every other failure is the caller's to tell. A page
 * of HTML counts as no answer, unless the file is one.
 */
export async function fetchFile(url: string, mayBePage = false): Promise<Blob> {
  const file = await fetchSigned(url);
  if (mayBePage || !(await isWebPage(file))) return file;
  throw plainFailure(translator.t('connexion-no-response-from-server'));
}

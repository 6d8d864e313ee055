import { isAxiosError } from 'axios';
import { getStoredLanguage } from '../page/environment';
import { runWithOverlay } from '../page/overlay';
import { translator } from '../translator';
import { apiClient } from './apiClient';
import { logError } from './envelope';
import { downloadFile } from './files';
import { buildApiUrl, type QueryParameters } from './urls';

const statusOf = (failure: unknown) => (isAxiosError(failure) ? failure.response?.status : undefined) ?? 0;

async function savePdf(url: string, filename: string) {
  try {
    await downloadFile({ url, filename });
  } catch (failure) {
    if (statusOf(failure) !== 401) throw failure;
    await downloadFile({ blob: (await apiClient.manageErrors(failure)).data, filename });
  }
}

/**
 * Saves the PDF that the server prints of a record, in the user's language, under the overlay; a failure is told.
 * `path` is the document's, such as "/invoice/F12/pdf", with its id through `pathPart`.
 */
export async function downloadRecordPdf(path: string, filename: string, parameters?: QueryParameters): Promise<void> {
  await runWithOverlay(async () => {
    try {
      await savePdf(buildApiUrl(path, { language: getStoredLanguage(), ...parameters }), filename);
    } catch (failure) {
      logError(failure);
      const status = statusOf(failure);
      throw status >= 400 && status < 500 && status !== 401 ? translator.t('no_pdf_template') : failure;
    }
  });
}

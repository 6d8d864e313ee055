import { getStoredLanguage } from '../page/environment';
import { runWithOverlay } from '../page/overlay';
import { translator } from '../translator';
import { apiClient } from './apiClient';
import { logError } from './envelope';
import { failureStatus, failureText } from './failureKinds';
import { downloadFile } from './files';
import { buildApiUrl, type QueryParameters } from './urls';

async function savePdf(url: string, filename: string) {
  try {
    await downloadFile({ url, filename });
  } catch (failure) {
    if (failureStatus(failure) !== 401) throw failure;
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
      // A session that has ended for good says nothing about templates.
      throw failureStatus(failure) === 401
        ? failure
        : failureText(failure, { refused: translator.t('no_pdf_template') });
    }
  });
}

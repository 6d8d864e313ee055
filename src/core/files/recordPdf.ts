import { getStoredLanguage } from '../page/environment';
import { runWithOverlay } from '../page/overlay';
import { logError } from '../server/envelope';
import { failureStatus, failureText } from '../server/failureKinds';
import { buildApiUrl, type QueryParameters } from '../server/urls';
import { translator } from '../translator';
import { downloadFile } from './files';

/**
 * Downloads the PDF that the server prints of a record, in the user's language. Shows the loading overlay, and any
 * failure. `path` is the document's, such as "/invoice/F12/pdf", with its id through `pathPart`.
 */
export async function downloadRecordPdf(path: string, filename: string, parameters?: QueryParameters): Promise<void> {
  await runWithOverlay(async () => {
    try {
      const url = buildApiUrl(path, { language: getStoredLanguage(), ...parameters });
      await downloadFile({ url, filename });
    } catch (failure) {
      logError(failure);
      // A 401 means that the session has ended, not that the server has no template.
      throw failureStatus(failure) === 401
        ? failure
        : failureText(failure, { refused: translator.t('no_pdf_template') });
    }
  }, 'white');
}

import { getStoredLanguage } from '../page/environment';
import { runWithOverlay } from '../page/overlay';
import { logError } from '../server/envelope';
import { failureStatus, failureText } from '../server/failureKinds';
import { buildApiUrl, type QueryParameters } from '../server/urls';
import { translator } from '../translator';
import { fetchFile } from './fetchFile';
import { downloadFile } from './files';

/** The page of a proxy or a Wi-Fi portal. Some servers call everything HTML, so the content decides. */
const isWebPage = async (file: Blob) =>
  file.type.startsWith('text/html') && !(await file.slice(0, 1024).text()).includes('%PDF');

/**
 * Saves the PDF that the server prints of a record, in the user's language, under the overlay; a failure is told.
 * `path` is the document's, such as "/invoice/F12/pdf", with its id through `pathPart`.
 */
export async function downloadRecordPdf(path: string, filename: string, parameters?: QueryParameters): Promise<void> {
  await runWithOverlay(async () => {
    try {
      const blob = await fetchFile(buildApiUrl(path, { language: getStoredLanguage(), ...parameters }));
      if (await isWebPage(blob)) throw new Error(translator.t('connexion-no-response-from-server'));
      await downloadFile({ blob, filename });
    } catch (failure) {
      logError(failure);
      // A session that has ended for good says nothing about templates.
      throw failureStatus(failure) === 401
        ? failure
        : failureText(failure, { refused: translator.t('no_pdf_template') });
    }
  });
}

import de from '../../../assets/brs/assets/OTLanguage.BRS.de-brs.xml?url';
import en from '../../../assets/brs/assets/OTLanguage.BRS.en-brs.xml?url';
import es from '../../../assets/brs/assets/OTLanguage.BRS.es-brs.xml?url';
import it from '../../../assets/brs/assets/OTLanguage.BRS.it-brs.xml?url';
import { exchange } from '../../core/server/exchange';
import { failureStatus } from '../../core/server/failureKinds';
import { connexionManager } from '../connection/connexionManager';
import { httpClient, parseXmlAnswer } from '../connection/httpClient';
import { briselDeepMerge } from '../deepMerge';
import { appConfig } from '../launch/editorConfig';
import { getUrlParams } from '../launch/urlParams';
import { briselUnreachable } from '../programmingError';
import { briselI18n, getAppLanguage } from './briselI18n';
import { formatTemplate } from './formatTemplate';
import { frResources } from './frTexts';
import { type LanguageCode, toLanguageCode } from './languageCode';
import { type LanguageTexts, parseXliffGroups } from './xliff';

const STORED_LANGUAGE = 'lng-code';
const pageFiles = { de, en, es, it };

/** The languages of the editor, in the order in which the settings offer them. */
export const supportedLanguages: readonly { name: string; code: LanguageCode }[] = [
  { name: 'English', code: 'en' },
  { name: 'Español', code: 'es' },
  { name: 'Français', code: 'fr' },
  { name: 'Italiano', code: 'it' },
  { name: 'Deutsch', code: 'de' },
];

/** Switches to the language that the page was opened in, else to the one last chosen. */
export async function applyStartLanguage() {
  const code = getUrlParams().lngCode ?? toLanguageCode(localStorage.getItem(STORED_LANGUAGE));
  if (code) await changeAppLanguage(code);
}

let wanted: LanguageCode | undefined;

export async function changeAppLanguage(code: LanguageCode) {
  wanted = code;
  await loadLanguageResources(code);
  // The user has chosen another language while this one was loading.
  if (wanted !== code) return;
  console.info(`changing application language : ${code}`);
  await briselI18n.changeLanguage(code);
  document.documentElement.lang = code;
  localStorage.setItem(STORED_LANGUAGE, code);
}

/** Adds the server's own texts to the current language, once they can be read. */
export async function reloadAppLanguage() {
  if (appConfig.xliffSpeUrl) await loadLanguageResources(getAppLanguage());
}

async function loadLanguageResources(code: LanguageCode) {
  const standard = await loadStandardLanguage(code);
  const serverFile = connexionManager.connected && formatTemplate(appConfig.xliffSpeUrl, { 'lng-code': code });
  const fromServer = serverFile ? await loadServerLanguage(serverFile) : {};
  const texts = briselDeepMerge(briselDeepMerge<LanguageTexts>(frResources, standard), fromServer);
  for (const [namespace, entries] of Object.entries(texts)) {
    briselI18n.addResourceBundle(code, namespace, entries, true, true);
  }
}

async function loadStandardLanguage(code: LanguageCode): Promise<LanguageTexts> {
  console.info(`loading language : standard ${code}`);
  switch (code) {
    case 'fr':
      return frResources;
    case 'de':
    case 'en':
    case 'es':
    case 'it': {
      const file = pageFiles[code];
      const options = { responseType: 'text', transformResponse: parseXmlAnswer } as const;
      return readGroups(file, () => exchange(httpClient, { ...options, url: file }));
    }
    default:
      return briselUnreachable(code);
  }
}

/** Texts with which the server replaces or completes the built-in ones; most servers have none. */
async function loadServerLanguage(address: string | undefined): Promise<LanguageTexts> {
  if (!address) return {};
  console.info(`loading language : ${address}`);
  return readGroups(address, async () => {
    try {
      return await connexionManager.xml.get(address, { ignoreErrorNotify: [404] });
    } catch (error) {
      if (failureStatus(error) === 404) return {};
      throw error;
    }
  });
}

async function readGroups(address: string, request: () => Promise<{ data?: Document }>): Promise<LanguageTexts> {
  try {
    const { data } = await request();
    return data ? parseXliffGroups(data) : {};
  } catch (error) {
    console.error(`could not load language resource : ${address}`);
    throw error;
  }
}

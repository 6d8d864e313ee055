import { asError } from '../../core/values/asError';
import { type LanguageCode, parseLanguageParam } from '../texts/languageCode';

export interface BriselUrlParams {
  /** "<dtb-id>,<smtpl-uid>"; when present, the page is the editor of this one planogram. */
  planoId?: string;
  lngCode?: LanguageCode;
  serverUrl?: string;
  /** A token that the host owns and renews. */
  accessToken?: string;
  showBackButton: boolean;
  modeEdit: boolean;
}

function parseBooleanParam(text: string): boolean {
  const word = text.toLowerCase();
  if (['true', 'yes', '1'].includes(word)) return true;
  if (['false', 'no', '0'].includes(word)) return false;
  throw new Error("boolean parameter must be one of 'true', 'false', 'yes', 'no', '0', '1'");
}

function readUrlParam(query: URLSearchParams, name: string): string | undefined;
function readUrlParam<T>(query: URLSearchParams, name: string, parse: (text: string) => T): T | undefined;
function readUrlParam(query: URLSearchParams, name: string, parse?: (text: string) => unknown) {
  const text = query.get(name);
  if (text === null) return undefined;
  if (!parse) return text;
  try {
    return parse(text);
  } catch (error) {
    console.error(`error reading url parameter ${name} : ${asError(error).message}`);
    return undefined;
  }
}

export function readUrlParams(query: URLSearchParams): BriselUrlParams {
  return {
    planoId: readUrlParam(query, 'planogram'),
    lngCode: readUrlParam(query, 'lng-code', parseLanguageParam),
    serverUrl: readUrlParam(query, 'server-url'),
    accessToken: readUrlParam(query, 'access-token'),
    showBackButton: readUrlParam(query, 'show-back-button', parseBooleanParam) ?? false,
    modeEdit: readUrlParam(query, 'mode-edit', parseBooleanParam) ?? false,
  };
}

const pageParams = readUrlParams(new URLSearchParams(window.location.search));

/** The parameters in the address with which the page was opened. */
export const getUrlParams = () => pageParams;

/** "brs" when the page is the editor of one planogram; absent when Brisel runs alone with all its screens. */
export const getAppModule = ({ planoId } = pageParams) => (planoId === undefined ? undefined : 'brs');

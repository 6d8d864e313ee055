import { serverUrls } from '../connection/serverUrls';

export const appSettings = { api: { version: '1.1' }, locale: 'fr-FR' };

type QueryValue = string | number | boolean | null | undefined;
export type QueryParameters = Record<string, QueryValue | readonly QueryValue[]>;

/**
 * Builds a query such as "?sort=-date&format=json". Null and missing values are left out, a list repeats its key.
 * Nothing is encoded, since patterns and comparisons are written as the server reads them: encode what a person typed
 * or scanned. The key "status<" gives "status<=1", and "status<>" gives "status<>1".
 */
export function buildQueryString(parameters: QueryParameters = {}): string {
  const pairs = Object.entries({ ...parameters, format: 'json' })
    .filter(([key, value]) => key !== 'access-token' && value !== null && value !== undefined)
    .flatMap(([key, value]) => [value].flat().map((single) => `${key}${key.endsWith('<>') ? '' : '='}${single}`));
  return `?${pairs.join('&')}`;
}

/** The address of a document. `path` begins with a slash. */
export const buildApiUrl = (path: string, parameters?: QueryParameters, version = appSettings.api.version) =>
  `${serverUrls.baseUrl()}/v${version}${path}${buildQueryString(parameters)}`;

export const buildImageUrl = (path: string, parameters?: QueryParameters, version = appSettings.api.version) =>
  `${serverUrls.baseUrlImg()}/v${version}${path}${buildQueryString(parameters)}`;

/**
 * The address of a picture. It carries the token, because a page loads pictures without headers. `conversion` asks the
 * server for another size, such as "width:150,height:150,format:png". `path` begins with a slash.
 */
export function pictureUrl(path: string, token: string | null, conversion?: string): string {
  const size = conversion ? `&convert-options=${conversion}` : '';
  return `${serverUrls.baseUrlImg()}/v${appSettings.api.version}${path}?access-token=${encodeURIComponent(token ?? '')}${size}`;
}

/** A record's id: the server sends numbers, and an address holds texts. */
export type Id = number | string;

/** An id as one part of a path, whatever it holds. The comma of "<dtb-id>,<uid>" stays. */
export const pathPart = (id: Id) => encodeURIComponent(id).replaceAll('%2C', ',');

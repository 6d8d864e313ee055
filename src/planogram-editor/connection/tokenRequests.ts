import { exchange } from '../../core/server/exchange';
import { pathPart } from '../../core/server/urls';
import { httpClient } from './httpClient';

export const bearer = (token: string) => `Bearer ${token}`;

/** Signs in with user and password, and returns the token. */
export async function getUserAccessToken(baseUrl: string, user?: string, password?: string): Promise<string> {
  if (!user || !password) throw new Error('cannot get token without user and password');
  const form = new URLSearchParams({ grant_type: 'password', username: user, password });
  const { data } = await exchange(httpClient, {
    method: 'POST',
    url: `${baseUrl}/token?format=json`,
    data: form.toString(),
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', 'Access-Control-Allow-Origin': '*' },
    repeatable: true,
  });
  if (!data?.access_token) throw new Error('api /token sent no access token');
  return data.access_token;
}

/** Ends the session of a token on the server. */
export async function discardAccessToken(baseUrl: string, token: string) {
  const url = `${baseUrl}/session/${pathPart(token)}/delete`;
  await exchange(httpClient, { method: 'POST', url, headers: { Authorization: bearer(token) } });
}

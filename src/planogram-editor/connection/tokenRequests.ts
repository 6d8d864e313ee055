import { pathPart } from '../../core/server/urls';
import { createHttpClient } from './httpClient';

/** Neither the hooks of a connection nor its notices. */
const plainClient = createHttpClient();

export const bearer = (token: string) => `Bearer ${token}`;

/** Signs in. */
export async function getUserAccessToken(baseUrl: string, user?: string, password?: string): Promise<string> {
  if (!user || !password) throw new Error('cannot get token without user and password');
  const form = new URLSearchParams({ grant_type: 'password', username: user, password });
  const { data } = await plainClient.post(`${baseUrl}/token?format=json`, form.toString(), {
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', 'Access-Control-Allow-Origin': '*' },
    repeatable: true,
  });
  if (!data?.access_token) throw new Error('api /token sent no access token');
  return data.access_token;
}

/** Ends the server's session of a token. */
export async function discardAccessToken(baseUrl: string, token: string) {
  const headers = { Authorization: bearer(token) };
  await plainClient.post(`${baseUrl}/session/${pathPart(token)}/delete`, undefined, { headers });
}

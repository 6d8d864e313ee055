/** Path that opens a sample planogram in edit mode, as a host opens it: with a token of its own. */
export async function editorPath(serverUrl: string, smtplUid: number): Promise<string> {
  const form = new URLSearchParams({ grant_type: 'password', username: 'demo', password: 'corvia' });
  const answer = await fetch(`${serverUrl}/v1.1/token?format=json`, { method: 'POST', body: form });
  const { access_token: token } = (await answer.json()) as { access_token: string };
  const query = new URLSearchParams({
    planogram: `1,${smtplUid}`,
    'server-url': serverUrl,
    'access-token': token,
    'mode-edit': '1',
  });
  return `/assets/brs/index.html?${query}`;
}

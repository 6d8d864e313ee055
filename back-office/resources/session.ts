import { emptyAnswer, jsonAnswer } from '../answers';
import { parameter, readQuery } from '../queries/queryText';
import type { Route } from './resource';

export const sessionRoutes: Route[] = [
  // Asked by a client that was told 503, to see whether the service is back.
  { method: 'GET', path: '', open: true, answer: () => jsonAnswer({}) },
  {
    method: 'POST',
    path: 'token',
    open: true,
    answer: ({ body, sessions }) => {
      const form = readQuery(body);
      const result = sessions.signIn(parameter(form, 'username') ?? '', parameter(form, 'password') ?? '');
      return 'token' in result
        ? jsonAnswer({ access_token: result.token })
        : jsonAnswer({ error: `invalid_grant-BadCredentials_${result.error}` }, 400);
    },
  },
  {
    method: 'POST',
    path: 'session/:token/delete',
    answer: ({ part, sessions }) => {
      sessions.end(part('token'));
      return emptyAnswer();
    },
  },
  // A device's address for push messages, which nobody sends here.
  { method: 'POST', path: 'Proto.Device', answer: () => emptyAnswer() },
];

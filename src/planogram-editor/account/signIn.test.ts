import { AxiosError, type AxiosResponse } from 'axios';
import { expect, test } from 'vitest';
import { addStandaloneTexts } from '../texts/frStandaloneTexts';
import { signInFailureText } from './signIn';

addStandaloneTexts();

const answered = (status: number, error?: string, type = 'application/json; charset=utf-8') =>
  new AxiosError('refused', undefined, undefined, undefined, {
    status,
    data: { error },
    headers: { 'content-type': type },
  } as unknown as AxiosResponse);
const expired = 'invalid_grant-BadCredentials_ExpiredPassword';
const unexpected = 'Erreur inattendue lors de la connexion : refused';

test.each([
  ['no answer', new AxiosError('', AxiosError.ERR_NETWORK), 'Pas de réponse du serveur'],
  ['a server without the service', answered(404), "Le serveur n'est pas un serveur Orlatek valide."],
  ['a known refusal', answered(400, expired), 'Vous devez changer votre mot de passe !'],
  ['a refusal that is not JSON', answered(400, expired, 'text/plain'), unexpected],
  ['an unknown refusal', answered(400, 'constructor'), unexpected],
  ['a full server', answered(503), 'Nombre de connexions maximum atteint. Veuillez réessayer ultérieurement.'],
  ['a thrown value that is no error', 'odd', 'Un problème inattendu est survenu lors de la connexion : odd'],
])('the user reads why he could not sign in: %s', (_case, failure, text) => {
  expect(signInFailureText(failure)).toBe(text);
});

import { AxiosError, type AxiosResponse, isAxiosError } from 'axios';
import { translator } from '../translator';
import { mayHaveBeenSaved } from './failureKinds';

const textKeys: Record<number, string> = {
  400: 'error-400',
  401: 'error-403',
  403: 'error-403',
  404: 'error-404',
  413: 'error-413',
  500: 'error-500',
  501: 'error-501',
  503: 'error-503',
};

const statusText = (status: number) =>
  `${translator.t('error')} ${status} : ${translator.t(textKeys[status] ?? 'error')}`;

/** The server's own reason for a refusal, if it gives one. For an ended session its reason does not help the user. */
function refusalReason({ status, data }: AxiosResponse): string | undefined {
  const reason: unknown = status < 500 && status !== 401 ? data?.resource?.prompt : undefined;
  return typeof reason === 'string' && reason !== '' ? reason : undefined;
}

/** Gives a failed request words that its user understands: toasts and forms show a failure's message as it stands. */
export function wordFailure<T>(failure: T): T {
  if (isAxiosError(failure)) Object.assign(failure, { name: '', message: wordsFor(failure) });
  return failure;
}

function wordsFor(failure: AxiosError): string {
  if (failure.response) return refusalReason(failure.response) ?? statusText(failure.response.status);
  if (mayHaveBeenSaved(failure)) return translator.t('no-answer-maybe-saved');
  if (failure.code === AxiosError.ETIMEDOUT) return translator.t('timeout-message');
  if (failure.code === AxiosError.ERR_NETWORK) return translator.t('connexion-no-response-from-server');
  return failure.message;
}

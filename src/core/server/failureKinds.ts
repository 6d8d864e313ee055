import { AxiosError, isAxiosError } from 'axios';
import { asError } from '../values/asError';

// What became of a request that failed. No texts and no store here: Brisel follows the same rules.

/** Nothing without an answer, and for whatever is no failed request. */
export const failureStatus = (failure: unknown) => (isAxiosError(failure) ? failure.response?.status : undefined);

/** The server said no (4xx). */
export function isRefusal(failure: unknown): boolean {
  const status = failureStatus(failure) ?? 0;
  return status >= 400 && status < 500;
}

/** The server itself says that there is no such record: a 404 that is a page of HTML may be a proxy's. */
export function isNotFound(failure: unknown): boolean {
  const response = isAxiosError(failure) ? failure.response : undefined;
  const isPage = typeof response?.data === 'string' && response.data.trim() !== '';
  return response?.status === 404 && !(isPage && isHtml(response.headers?.['content-type']));
}

/** Some servers call everything HTML, also JSON and an empty body: so only for what cannot be read. */
export const isHtml = (contentType: unknown) => /^\s*text\/html/i.test(String(contentType));

/** A success by its status, but not what was asked for: the page of a proxy or a Wi-Fi portal, or half an answer. */
export class StrayAnswer extends AxiosError {}

export const isStrayAnswer = (failure: unknown) => failure instanceof StrayAnswer;

/** The line broke, the time ran out, or somebody else answered in the server's place. */
export const isUnanswered = (failure: unknown): failure is AxiosError =>
  isAxiosError(failure) && (failure.code === AxiosError.ERR_NETWORK || failure.code === AxiosError.ETIMEDOUT);

/** A write that the server may have taken all the same, and that a second try would double. */
export const mayHaveBeenSaved = (failure: unknown) =>
  isUnanswered(failure) && failure.config?.method === 'post' && !failure.config.repeatable;

/** The answer, or nothing when the server itself says that there is no such record. */
export async function unlessNotFound<T>(request: Promise<T>): Promise<T | undefined> {
  try {
    return await request;
  } catch (failure) {
    if (!isNotFound(failure)) throw failure;
    return undefined;
  }
}

/** What an action says of its own when it fails; translated. */
export interface FailureTexts {
  /** Names a reason, such as missing rights: only for a refusal. */
  refused?: string;
  /** Only says that the action failed: for a refusal or a 5xx. */
  failed?: string;
}

/**
 * The action's own text where it is true, else the failure's words. They always say that files are too large: the user
 * can only help that himself.
 */
export function failureText(failure: unknown, { refused, failed }: FailureTexts = {}): string {
  if (failureStatus(failure) === 413) return asError(failure).message;
  if (refused && isRefusal(failure)) return refused;
  if (failed && (failureStatus(failure) ?? 0) >= 400) return failed;
  return asError(failure).message;
}

/** A failure that is told in just these words: a toast would put an error's name before them. */
export const plainFailure = (text: string): Error => Object.assign(new Error(text), { name: '' });

/** The same request, whose failure has `failureText` as its message: whoever tells it later says the same. */
export async function withFailureText<T>(request: Promise<T>, texts: FailureTexts): Promise<T> {
  try {
    return await request;
  } catch (failure) {
    if (isAxiosError(failure)) Object.assign(failure, { name: '', message: failureText(failure, texts) });
    throw failure;
  }
}

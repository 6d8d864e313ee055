import { isAxiosError } from 'axios';
import { withFailureText } from './failureKinds';

/** The same request, whose refusal has the server's own reason as its message, where it gave one. */
export async function withRefusalReason<T>(request: Promise<T>): Promise<T> {
  try {
    return await request;
  } catch (failure) {
    const prompt: unknown = isAxiosError(failure) ? failure.response?.data?.resource?.prompt : undefined;
    return withFailureText(request, { refused: typeof prompt === 'string' ? prompt : undefined });
  }
}

import { useRead } from './useRead';

/**
 * The answer to a question that follows from one key, such as the customer of this id. Nothing before it has come, when
 * it failed, or without a key; a late answer about another key does not count.
 */
export function useAnswer<Key extends string | number, Answer>(
  key: Key | false | null | undefined,
  ask: (key: Key) => Promise<Answer>,
): Answer | undefined {
  return useRead(key, ask).answer;
}

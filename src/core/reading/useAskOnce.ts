import { useState } from 'react';

export type AskOnce<Answer> = <Key extends string | number>(
  key: Key,
  ask: (key: Key) => Promise<Answer>,
) => Promise<Answer>;

/** Sends one request for each key, and another only after a failure. For names that many cards of one screen need. */
export function useAskOnce<Answer>(): AskOnce<Answer> {
  const [asked] = useState(() => new Map<string, Promise<Answer>>());
  return (key, ask) => {
    const known = asked.get(String(key));
    if (known) return known;
    const answer = ask(key);
    asked.set(String(key), answer);
    answer.catch(() => asked.delete(String(key)));
    return answer;
  };
}

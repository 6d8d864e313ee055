import { useState } from 'react';
import { useOnChange } from '../page/useOnChange';
import { logError } from '../server/envelope';

/**
 * The answer to a question that follows from one key, such as the customer of this id. Nothing before it has come, when
 * it failed, or without a key; a late answer about another key does not count.
 */
export function useAnswer<Key extends string | number, Answer>(
  key: Key | false | null | undefined,
  ask: (key: Key) => Promise<Answer>,
): Answer | undefined {
  const [known, setKnown] = useState<{ key: Key; answer: Answer }>();
  // Only another key is another question.
  useOnChange([key], () => {
    if (!key) return;
    let isWanted = true;
    ask(key).then((answer) => isWanted && setKnown({ key, answer }), logError);
    return () => {
      isWanted = false;
    };
  });
  return known && known.key === key ? known.answer : undefined;
}

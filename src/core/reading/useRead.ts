import { useMemo, useState } from 'react';
import { type ListName, readWithNews, useListNews, withNews } from '../lists/listNews';
import { useOnChange } from '../page/useOnChange';
import { logError } from '../server/envelope';
import { asError } from '../values/asError';

/** How a read stands, for whatever shows in place of its answer. */
export interface ReadState {
  isLoading: boolean;
  failure?: Error;
  retry: () => unknown;
}

/**
 * What a page reads in order to show it, and must tell when it cannot: hand `failure` and `retry` to `LoadFailure`.
 * Another key is another question, under which the former answer never shows; without a key nothing is asked.
 *
 * @param listName under which the history keeps such records: what is saved of them elsewhere shows here too
 */
export function useRead<Key extends string | number, Answer>(
  key: Key | false | null | undefined,
  ask: (key: Key) => Promise<Answer>,
  listName?: ListName,
) {
  const [tries, setTries] = useState(0);
  const question = useMemo(() => ({ key, tries }), [key, tries]);
  const [outcome, setOutcome] = useState<{ question: object; answer?: Answer; failure?: Error }>();

  // Only another key or another try asks again.
  useOnChange([question], () => {
    const { key } = question;
    if (!key) return;
    let isWanted = true;
    readWithNews(listName, () => ask(key)).then(
      (answer) => isWanted && setOutcome({ question, answer }),
      (failure) => {
        logError(failure);
        if (isWanted) setOutcome({ question, failure: asError(failure) });
      },
    );
    return () => {
      isWanted = false;
    };
  });

  useListNews((news) => {
    if (news.listName !== listName) return;
    setOutcome((old) => old && { ...old, answer: withNews(old.answer, news.change) });
  });

  const current = outcome?.question === question ? outcome : undefined;
  return {
    answer: current?.answer,
    failure: current?.failure,
    isLoading: Boolean(key) && !current,
    retry: () => setTries((count) => count + 1),
  };
}

import { useRef, useState } from 'react';
import { type ListName, readWithNews, useListNews, withNews } from '../lists/listNews';
import type { ListResult } from '../lists/recordLists';
import { useOnChange } from '../page/useOnChange';
import { logError } from '../server/envelope';
import { asError } from '../values/asError';

/** How a read stands, for `OnceRead` to draw: its answer, a placeholder, or why there is none. */
export interface ReadState<Answer = unknown> {
  answer?: Answer;
  failure?: Error;
  isLoading: boolean;
  retry: () => unknown;
}

export type Reading<Answer> = ReturnType<typeof useReading<Answer>>;

/**
 * What a page reads in order to show it. Another key is another question, under which the former answer never shows;
 * without a key nothing is asked.
 *
 * @param listName under which the history keeps such records: what is saved of them elsewhere shows here too
 */
export function useRead<Key extends string | number, Answer>(
  key: Key | false | null | undefined,
  ask: (key: Key) => Promise<Answer>,
  listName?: ListName,
): Reading<Answer> {
  const reading = useReading(() => ask(key as Key), listName, key || undefined);
  useOnChange([key], () => {
    if (key) void reading.load();
  });
  return reading;
}

/** A list that may be behind the server. */
const isBehind = (held: unknown) => (held as ListResult<unknown> | undefined)?.forceReload;

/**
 * The same, but asked when the screen says so: `load` is its `onFirstLoad`, and gives the failure, if any. Only the
 * latest read counts, and one that fails keeps what was shown.
 */
export function useReading<Answer>(ask: () => Promise<Answer>, listName?: ListName, key?: string | number) {
  const unanswered: { key: typeof key; answer?: Answer; failure?: Error; isLoading: boolean } = {
    key,
    isLoading: key !== undefined,
  };
  const [state, setState] = useState(unanswered);
  const latest = useRef<symbol>(undefined);
  const { answer, failure, isLoading } = state.key === key ? state : unanswered;

  async function load(): Promise<Error | undefined> {
    const request = Symbol();
    latest.current = request;
    // Under another key it counts as loading already, and need not be drawn for that.
    setState((old) => (old.key !== key || old.isLoading ? old : { key, answer: old.answer, isLoading: true }));
    try {
      const answer = await readWithNews(listName, ask);
      if (latest.current === request) setAnswer(answer);
      return undefined;
    } catch (reason) {
      logError(reason);
      if (latest.current !== request) return undefined;
      const failure = asError(reason);
      setState((old) => ({ key, answer: old.key === key ? old.answer : undefined, failure, isLoading: false }));
      return failure;
    }
  }

  /** In place of a read, also of one that is under way. */
  function setAnswer(answer: Answer | undefined) {
    latest.current = undefined;
    setState({ key, answer, isLoading: false });
    if (isBehind(answer)) void load();
  }

  /** Does nothing before there is an answer: it will bring the change. */
  function changeAnswer(change: (old: Answer) => Answer) {
    setState((old) => {
      const answer = old.answer && change(old.answer);
      return answer === old.answer ? old : { ...old, answer };
    });
  }

  useListNews((news) => {
    if (news.listName !== listName) return;
    changeAnswer((old) => withNews(old, news.change));
    if (failure || isBehind(answer && withNews(answer, news.change))) void load();
  });

  return {
    answer,
    failure,
    isLoading,
    load,
    retry: load,
    setAnswer,
    changeAnswer,
    /** Takes what a history entry saved; what it lacks is read. */
    restore: async (saved: Answer | undefined) => (saved ? setAnswer(saved) : load()),
  };
}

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
 * Reads what a component shows, again for each new key; the answer for a former key is never shown. Without a key
 * nothing is requested.
 *
 * @param listName the name under which the history keeps such records: what is saved of them elsewhere shows here too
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

/** Whether the answer is a list that may be outdated. */
const isBehind = (held: unknown) => (held as ListResult<unknown> | undefined)?.forceReload;

/**
 * Reads what a screen shows when the screen calls `load`, mostly as its `onFirstLoad`; `load` resolves to the failure,
 * if any. Only the latest read counts, and one that fails keeps what was shown.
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
    // After a change of key the hook reports loading already, so this needs no re-render.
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

  /** Shows this answer without reading it. Drops a read that is under way. */
  function setAnswer(answer: Answer | undefined) {
    latest.current = undefined;
    setState({ key, answer, isLoading: false });
    if (isBehind(answer)) void load();
  }

  /** Changes the answer on display. Does nothing before there is one: the answer to come contains the change. */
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
    /** Shows what a history entry saved, or reads it when nothing was saved. */
    restore: async (saved: Answer | undefined) => (saved ? setAnswer(saved) : load()),
  };
}

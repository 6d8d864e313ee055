import { isAxiosError } from 'axios';
import { singleRecord } from '../../../core/server/envelope';
import type { OrderPromptRecord, PromptAnswer } from './entryState';
import { type OrderEntry, TaskEnded } from './OrderEntry';

/** The prompt in a 409. Without a record in it, a 409 is a failure like any other. */
const promptOf = (failure: unknown) =>
  isAxiosError(failure) && failure.response?.status === 409
    ? singleRecord<OrderPromptRecord>(failure.response)
    : undefined;

async function showServerPrompt(entry: OrderEntry, record: OrderPromptRecord): Promise<PromptAnswer> {
  entry.promptCount += 1;
  entry.uncover();
  const word = await new Promise<PromptAnswer | undefined>((answer) => entry.set({ prompt: { record, answer } }));
  entry.set({ prompt: undefined });
  entry.ensureShown();
  if (!word) throw new TaskEnded();
  entry.cover();
  return word;
}

/**
 * Posts again with each answer of the user, until the server has no more prompts. `post` gets all answers so far in the
 * server's order: the newest, then the earlier ones from the oldest on. `onPrompt` is called before each prompt shows.
 */
export async function postWithPrompts<T>(
  entry: OrderEntry,
  post: (answers: string) => Promise<T>,
  onPrompt?: (prompt: OrderPromptRecord) => void,
): Promise<T> {
  const given: string[] = [];
  while (true) {
    try {
      return await post([...given.slice(-1), ...given.slice(0, -1)].join(';'));
    } catch (failure) {
      const prompt = promptOf(failure);
      if (!prompt) throw failure;
      entry.ensureShown();
      onPrompt?.(prompt);
      given.push(`${prompt.id}-${await showServerPrompt(entry, prompt)}`);
    }
  }
}

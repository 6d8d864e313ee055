/** The answer to a request, as it goes over the wire. */
export interface Answer {
  status: number;
  headers: Record<string, string>;
  body?: string | Uint8Array;
}

export function jsonAnswer(value: unknown, status = 200): Answer {
  return { status, headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(value) };
}

export function textAnswer(body: string | Uint8Array, type: string): Answer {
  return { status: 200, headers: { 'Content-Type': type }, body };
}

export const emptyAnswer = (status = 200): Answer => ({ status, headers: {} });

export const recordAnswer = (record: unknown): Answer => jsonAnswer({ resource: record });

/** A single record travels as an object, several as an array, none not at all. */
export function oneOrMany<Item>(items: readonly Item[]): Item | readonly Item[] | undefined {
  return items.length > 1 ? items : items[0];
}

/** One page of a list; `total` counts the matches on all pages. */
export function listAnswer(page: readonly unknown[], total = page.length): Answer {
  const answer = jsonAnswer({ resource: { resource: oneOrMany(page) } });
  answer.headers['x-total-count'] = String(total);
  return answer;
}

/** Ends a request with a refusal. The app shows the text of 400, 404 and 409 where the user looks. */
export class Refusal extends Error {
  constructor(
    readonly status: 400 | 401 | 403 | 404 | 409,
    prompt: string,
  ) {
    super(prompt);
  }

  get answer(): Answer {
    return jsonAnswer({ resource: { prompt: this.message } }, this.status);
  }
}

import { type Answer, jsonAnswer } from './answers';

/** A request that arrived. */
export interface SeenRequest {
  method: string;
  /** The path without the query: "/v1.1/customer". */
  path: string;
  /** The query as it was sent, still encoded. */
  query: string;
  body: string;
}

/** Chooses requests by a piece, or a pattern, of "GET /v1.1/customer?count=24". */
export type RequestPattern = string | RegExp;

export interface Failure {
  status: number;
  /** A record is sent as JSON, a text as it is; one that begins with "<!doctype html" as a page, like a proxy's. */
  body?: unknown;
  /** How many requests fail; without it all of them until `restore`. */
  times?: number;
}

interface Rule {
  pattern: RequestPattern;
  left: number;
  wait?: number | Promise<unknown>;
  answer?: Answer;
}

/** How many requests are kept for tests to see: more than the longest file of tests sends. */
const KEPT_REQUESTS = 10_000;

function fits({ pattern, left }: Rule, line: string): boolean {
  return left > 0 && (typeof pattern === 'string' ? line.includes(pattern) : pattern.test(line));
}

function failureAsText(body: string, status: number): Answer {
  return { status, headers: /^<!doctype html/i.test(body) ? { 'Content-Type': 'text/html' } : {}, body };
}

/** Lets tests see the traffic, delay it and make it fail. */
export class Traffic {
  readonly requests: SeenRequest[] = [];
  readonly held = new Set<SeenRequest>();
  #rules: Rule[] = [];

  delay(pattern: RequestPattern, wait: number | Promise<unknown>): void {
    this.#rules.unshift({ pattern, left: Number.POSITIVE_INFINITY, wait });
  }

  fail(pattern: RequestPattern, { status, body, times = Number.POSITIVE_INFINITY }: Failure): void {
    const answer = typeof body === 'string' ? failureAsText(body, status) : jsonAnswer(body, status);
    this.#rules.unshift({ pattern, left: times, answer });
  }

  restore(): void {
    this.#rules = [];
  }

  /** Notes a request, holds it as long as asked, and gives the failure that it meets, if any. */
  async pass(request: SeenRequest): Promise<Answer | undefined> {
    this.requests.push(request);
    if (this.requests.length > KEPT_REQUESTS) this.requests.shift();
    const line = `${request.method} ${request.path}${request.query && `?${request.query}`}`;
    const rules = this.#rules.filter((rule) => fits(rule, line));
    const failure = rules.find((rule) => rule.answer);
    if (failure) failure.left--;
    for (const { wait } of rules) {
      if (wait === undefined) continue;
      this.held.add(request);
      await (typeof wait === 'number' ? new Promise((resolve) => setTimeout(resolve, wait)) : wait);
    }
    this.held.delete(request);
    return failure?.answer;
  }
}

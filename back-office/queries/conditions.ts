import type { Query } from './queryText';

/** Parameters that say how to answer, not which records. */
const NO_CONDITION = new Set(['count', 'offset', 'sort', 'fields', 'format', 'access-token', 'language']);

/** One key of a query, as a test of a record's value: one of several texts or patterns, none of them, or a bound. */
interface Condition {
  field: string;
  holds: (value: unknown) => boolean;
}

/** Lets a user who types "noel" with one thumb find "Noël", as a database does that compares French texts. */
const withoutAccents = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '');

/** The text by which values are compared. Flags come as true, 1 or "1"; one that was never set is off. */
function comparable(value: unknown): string {
  if (value === undefined || value === null) return '';
  if (value === true || value === 'true') return '1';
  if (value === false || value === 'false') return '0';
  return typeof value === 'string' ? withoutAccents(value).toLowerCase() : String(value);
}

function fitsPattern(text: string, pieces: string[]): boolean {
  const start = pieces[0] ?? '';
  const end = pieces.at(-1) ?? '';
  if (!text.startsWith(start)) return false;
  let at = start.length;
  for (const piece of pieces.slice(1, -1)) {
    const found = text.indexOf(piece, at);
    if (found < 0) return false;
    at = found + piece.length;
  }
  return text.length - end.length >= at && text.endsWith(end);
}

function anyOf(values: string[]): (value: unknown) => boolean {
  const texts = new Set(values.filter((value) => !value.includes('%')).map(comparable));
  const patterns = values.filter((value) => value.includes('%')).map((value) => comparable(value).split('%'));
  if (texts.has('0')) texts.add('');
  return (value) => {
    const text = comparable(value);
    return texts.has(text) || patterns.some((pieces) => fitsPattern(text, pieces));
  };
}

/** Tests a value against a bound, which is in the range itself. A day as bound takes in the whole of that day. */
function within(sign: string, bound: string): (value: unknown) => boolean {
  const isNumber = bound !== '' && !Number.isNaN(Number(bound));
  return (value) => {
    if (value === undefined || value === null || value === '') return false;
    const difference = isNumber
      ? Number(value) - Number(bound)
      : String(value).slice(0, bound.length).localeCompare(bound);
    return sign === '>' ? difference >= 0 : difference <= 0;
  };
}

/** `me` is the signed-in user, whom queries call "Me". */
export function readConditions(query: Query, me: string): Condition[] {
  const values = new Map<string, string[]>();
  for (const [key, sent] of query) {
    if (NO_CONDITION.has(key)) continue;
    const unquoted = /^'(.*)'$/.exec(sent)?.[1] ?? sent;
    const value = key.endsWith('usr-uid') && unquoted === 'Me' ? me : unquoted;
    values.set(key, [...(values.get(key) ?? []), value]);
  }
  return [...values].map(([key, wanted]) => {
    if (key.endsWith('<>')) {
      const isExcluded = anyOf(wanted);
      return { field: key.slice(0, -2), holds: (value) => !isExcluded(value) };
    }
    const sign = key.at(-1) ?? '';
    if (sign !== '>' && sign !== '<') return { field: key, holds: anyOf(wanted) };
    const bounds = wanted.map((bound) => within(sign, bound));
    return { field: key.slice(0, -1), holds: (value) => bounds.some((holds) => holds(value)) };
  });
}

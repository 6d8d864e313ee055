import { isPlainObject, keysOf } from '../../core/values/objects';
import type { BriselShelf, BriselUser } from '../store/editorState';

/** Thrown when a record of the server is not what it must be. */
export class ResourceFormatError extends Error {
  override name = 'ResourceFormatError';
}

type Resource = Record<string, unknown>;
type FieldReader<T> = (record: Resource, name: string) => T;

/** Reads records of one `@rel`, and of them only the fields that it knows. */
interface RecordReader<T> {
  rel: string;
  read: (record: Resource) => T;
}

/** The embedded records with this `@rel`: the server sends a list, one record alone, or nothing. */
function resourcesWithRel(record: Resource, rel: string): Resource[] {
  const embedded = record.resource ?? [];
  const list = Array.isArray(embedded) ? embedded : [embedded];
  if (!list.every(isPlainObject)) {
    throw new ResourceFormatError('property resource : list of objects, single object or nothing expected');
  }
  return list.filter((resource) => resource['@rel'] === rel);
}

const recordReader = <T extends object>(
  rel: string,
  fields: { [K in keyof T]-?: FieldReader<T[K]> },
): RecordReader<T> => ({
  rel,
  read: (record) => {
    if (record['@rel'] !== rel) throw new ResourceFormatError(`expected ${rel} object, got ${record['@rel']} object`);
    const names = keysOf(fields);
    return Object.fromEntries(names.map((name) => [name, fields[name](record, name)])) as T;
  },
});

/** A whole number, also when it was sent as a text. */
export function wholeNumber(value: unknown): number | undefined {
  const isText = typeof value === 'string' && value.trim() !== '';
  const number = isText || typeof value === 'number' ? Number(value) : Number.NaN;
  return Number.isInteger(number) ? number : undefined;
}

/** Makes the readers for one kind of field: an optional field may be missing, a required one may not. */
function field<T>(isEmpty: (value: unknown) => boolean, parse: (value: unknown) => T | undefined, expected: string) {
  const optional: FieldReader<T | undefined> = (record, name) => {
    if (isEmpty(record[name])) return undefined;
    const value = parse(record[name]);
    if (value === undefined) throw new ResourceFormatError(`field ${name} : ${expected} value expected`);
    return value;
  };
  const required: FieldReader<T> = (record, name) => {
    const value = optional(record, name);
    if (value === undefined) throw new ResourceFormatError(`field ${name} mandatory`);
    return value;
  };
  return { optional, required };
}

const isMissing = (value: unknown) => value === undefined || value === null;

const integerField = field((value) => isMissing(value) || value === '', wholeNumber, 'integer');

const stringField = field(isMissing, (value) => (typeof value === 'string' ? value : undefined), 'string');

const listReader =
  <T>({ rel, read }: RecordReader<T>): FieldReader<T[]> =>
  (record) =>
    resourcesWithRel(record, rel).map(read);

const singleReader =
  <T>({ rel, read }: RecordReader<T>): FieldReader<T | undefined> =>
  (record) => {
    const [first, ...others] = resourcesWithRel(record, rel);
    if (others.length > 0) throw new ResourceFormatError(`expected single ${rel} object`);
    return first && read(first);
  };

/** Reads the only record of that kind in an answer; fails when it is missing. */
export function readSingle<T>(reader: RecordReader<T>, answer: Resource): T {
  const record = singleReader(reader)(answer, reader.rel);
  if (record === undefined) throw new ResourceFormatError(`resource ${reader.rel} mandatory`);
  return record;
}

const readUserPosition = recordReader<NonNullable<BriselUser['user-position']>>('user-position', {
  uid: integerField.required,
  name: stringField.required,
});

const readUserShelf = recordReader<BriselShelf>('shelf', {
  'slf-uid': integerField.required,
  name: stringField.required,
  'working-shelf': stringField.optional,
});

export const readUser = recordReader<BriselUser>('user', {
  'usr-uid': integerField.required,
  'first-name': stringField.optional,
  'last-name': stringField.required,
  'user-position': singleReader(readUserPosition),
  shelf: listReader(readUserShelf),
});

export const filterWorkingShelves = (shelves: readonly BriselShelf[]) =>
  shelves.filter((shelf) => shelf['working-shelf'] === '1');

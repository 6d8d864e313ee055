import { Refusal } from './answers';

export type Fields = Record<string, unknown>;

/** A record as it is kept and sent, under the names that the app knows. */
export interface ServerRecord extends Fields {
  '@rel': string;
  '@href': string;
  'id-resource': string;
}

/** A record's named members, as far as it has them, for embedding it in another one. */
export const membersOf = (record: Fields | undefined, members: readonly string[]): Fields | undefined =>
  record && Object.fromEntries(members.filter((member) => member in record).map((member) => [member, record[member]]));

/** A kind of record: its name in paths and in `@rel`, and its first records. */
export interface RecordKind {
  name: string;
  /** Members that make up `id-resource`; the last one is numbered when a record is created. */
  key: string[];
  /** The first records, the newest first. */
  sample?: (records: Records) => Fields[];
}

/** All records of one back office, in memory. A kind is filled when somebody first asks for it. */
export class Records {
  readonly #kinds: Map<string, RecordKind>;
  readonly #kept = new Map<string, Map<string, ServerRecord>>();

  constructor(kinds: readonly RecordKind[]) {
    this.#kinds = new Map(kinds.map((kind) => [kind.name, kind]));
  }

  /** The records of a kind, the newest first. These are the stored objects themselves, so a caller's changes last. */
  all(name: string): ServerRecord[] {
    return [...this.#table(name).values()].reverse();
  }

  /** A record by its `id-resource`: `find('customer', 1001)`. */
  find(name: string, id: unknown): ServerRecord | undefined {
    return this.#table(name).get(String(id));
  }

  /** The record that a request names by its `id-resource`. Without one, refuses the request with 404 and this text. */
  wanted(name: string, id: unknown, refusal = 'Ressource non trouvée.'): ServerRecord {
    const record = this.find(name, id);
    if (!record) throw new Refusal(404, refusal);
    return record;
  }

  add(name: string, fields: Fields): ServerRecord {
    const { key } = this.#kind(name);
    const table = this.#table(name);
    const number = key.at(-1) ?? '';
    const numbered = { ...fields };
    for (const member of key) numbered[member] ??= 1;
    if (fields[number] === undefined) {
      numbered[number] = 1 + Math.max(1000, ...[...table.values()].map((record) => Number(record[number]) || 0));
    }
    const record = this.#complete(name, key, numbered);
    table.set(record['id-resource'], record);
    return record;
  }

  remove(name: string, id: unknown): boolean {
    return this.#table(name).delete(String(id));
  }

  #kind(name: string): RecordKind {
    const kind = this.#kinds.get(name);
    if (!kind) throw new Error(`The back office keeps no "${name}"`);
    return kind;
  }

  #table(name: string): Map<string, ServerRecord> {
    const kept = this.#kept.get(name);
    if (kept) return kept;
    const { key, sample } = this.#kind(name);
    const table = new Map<string, ServerRecord>();
    for (const fields of (sample?.(this) ?? []).toReversed()) {
      const record = this.#complete(name, key, fields);
      table.set(record['id-resource'], record);
    }
    this.#kept.set(name, table);
    return table;
  }

  #complete(name: string, key: string[], fields: Fields): ServerRecord {
    const id = key.map((member) => fields[member]).join(',');
    return Object.assign(fields, { '@rel': name, '@href': `/${name}/${id}`, id: `${name},${id}`, 'id-resource': id });
  }
}

import { oneOrMany, Refusal } from '../answers';
import type { Fields, Records, ServerRecord } from '../records';
import type { Resource } from '../resources/resource';
import { parameter, type Query } from './queryText';
import { sorted } from './sorting';

/** Reads `fields`: names with "+" are added to the record, names without restrict it to themselves. */
function readFields(query: Query): { added: string[]; only?: Set<string> } {
  const names = (parameter(query, 'fields') ?? '')
    .split(',')
    .map((name) => name.trim())
    .filter((name) => name !== '');
  // One name without "+" is enough to restrict the record, and the names with "+" are then allowed
  // too: "code,+cmr-type" gives both in `only`.
  const only = names.filter((name) => !name.startsWith('+'));
  return {
    added: names.map((name) => name.replace('+', '')),
    only: only.length > 0 ? new Set(names.map((name) => name.replace('+', ''))) : undefined,
  };
}

function asRecords(value: unknown, rel: string): Fields[] {
  if (value === undefined || value === null) return [];
  return (Array.isArray(value) ? value : [value]).map((record: Fields) => ({ ...record, '@rel': rel }));
}

/** Gives the function that turns kept records into what a query asks to see of them. */
export function presenter(
  resource: Resource,
  query: Query,
  records: Records,
  alone: boolean,
): (record: ServerRecord) => Fields {
  const relations = Object.entries(resource.relations ?? {});
  const names = new Set(relations.map(([name]) => name));
  const { added, only } = readFields(query);
  const all = records.all(resource.name);
  // A name counts as unknown when it is no relation and no stored record has it. A kind without
  // records cannot tell, so there the name passes.
  const unknown = added.find((name) => !names.has(name) && all.length > 0 && !all.some((record) => name in record));
  if (unknown) throw new Refusal(400, `Relation inconnue : ${unknown}`);

  const embedded = relations.filter(
    ([name, { always }]) => added.includes(name) || always === true || (always === 'alone' && alone && !only),
  );
  // A list sorts its records, a single record what it embeds: a catalogue its families.
  const order = alone ? parameter(query, 'sort') : undefined;

  return (record) => {
    const shown: Fields = {};
    for (const [member, value] of Object.entries(record)) {
      const isIdentity = member.startsWith('@') || member === 'id-resource';
      // A member that shares its name with a relation is left out here and appears only if that
      // relation is embedded.
      if (!names.has(member) && (!only || only.has(member) || isIdentity)) shown[member] = value;
    }
    const related: Fields[] = [];
    for (const [name, { member, read }] of embedded) {
      const found = asRecords(read ? read(record, records) : record[name], name);
      if (member) shown[name] = oneOrMany(found);
      else related.push(...(order ? sorted(found, order, (field) => (child) => child[field]) : found));
    }
    if (related.length > 0) shown.resource = oneOrMany(related);
    return shown;
  };
}

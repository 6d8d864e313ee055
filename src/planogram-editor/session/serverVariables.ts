/*
 * Reads and writes single variables of the server by name. One table holds a parser for each known
 * name, so the type that a reader gets back follows from the name it asks for. Values travel as
 * text when written.
 */
import { connexionManager } from '../connection/connexionManager';
import { ProgrammingError } from '../programmingError';
import { wholeNumber } from './recordReaders';

class IntegerExpectedError extends Error {
  override name = 'IntegerExpectedError';
}

/** Reads a whole number. An empty value means that the variable is not set. */
function parseIntegerValue(text: string | null | undefined): number | undefined {
  if (text === undefined || text === null || text === '') return undefined;
  // '7' gives 7, while 'x' and '12.5' throw. A text of blanks also throws, because only the empty
  // text counts as not set.
  const value = wholeNumber(text);
  if (value === undefined) throw new IntegerExpectedError(`integer value expected : ${text}`);
  return value;
}

const variableReaders = {
  'ot.user.usr-uid': parseIntegerValue,
  'ot.user.current-shelf': parseIntegerValue,
  'MyDatabase.DtbId': parseIntegerValue,
  'Client.Name': (text: string | undefined) => text,
};

type VariableReaders = typeof variableReaders;

export async function getServerVariable<K extends keyof VariableReaders>(name: K) {
  // Also turns down inherited names such as toString, before a request goes out.
  if (!Object.hasOwn(variableReaders, name)) throw new ProgrammingError("Didn't expect to get here");
  const { data } = await connexionManager.json.get(`/variables/${name}`);
  return variableReaders[name](data?.resource?.value) as ReturnType<VariableReaders[K]>;
}

export async function setServerVariable(name: keyof VariableReaders, value: string | number) {
  const resource = { '@href': `/variables/${name}`, '@rel': 'variables', value: String(value), variable: name };
  const options = { params: { format: 'json' }, statusSuffices: true, repeatable: true };
  await connexionManager.post(`variables/${name}`, { resource }, options);
}

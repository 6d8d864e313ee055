/** Thrown for a mistake in the code: an unknown case of a closed list, or a missing value that must be there. */
export class ProgrammingError extends Error {
  override name = 'ProgrammingError';
}

/** Ends a `switch` over a closed list: the compiler complains when a case is missing. */
export function briselUnreachable(_value: never, message = "Didn't expect to get here"): never {
  throw new ProgrammingError(message);
}

export function assertDefined<T>(value: T, message = 'value expected to be defined'): asserts value is NonNullable<T> {
  if (value === undefined || value === null) throw new ProgrammingError(message);
}

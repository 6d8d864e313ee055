/** A state that must not occur: a fault of the app, never of its user. */
export class AssertionFailure extends Error {
  override name = 'AssertionFailure';
}

export function assertCondition(condition: unknown, text: string): asserts condition {
  if (!condition) throw new AssertionFailure(text);
}

/** Closes the choices over a fixed set of cases. */
export function assertNever(_value: never, text = "Didn't expect to get here"): never {
  throw new AssertionFailure(text);
}

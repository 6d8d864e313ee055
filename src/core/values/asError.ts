/** What a `catch` has caught: anything can be thrown, not only an error. */
export const asError = (thrown: unknown): Error => (thrown instanceof Error ? thrown : new Error(String(thrown)));

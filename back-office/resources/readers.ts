/** Turns a member as it was sent into the value that is stored. */
export type Reader = (sent: unknown) => unknown;

/** Selects send their numbers as texts, and "" for none. */
export const asNumber: Reader = (sent) => (sent === '' || sent === null ? null : Number(sent));

export const asText: Reader = (sent) => String(sent ?? '');

/** How a member is kept, however it came. */
export type Reader = (sent: unknown) => unknown;

/** Selects send their numbers as texts, and "" for none. */
export const asNumber: Reader = (sent) => (sent === '' || sent === null ? null : Number(sent));

export const asText: Reader = (sent) => String(sent ?? '');

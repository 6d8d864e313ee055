/** Keeps a text on its line, and shows by dots that there is more. */
export const oneLine = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const;

/** Cuts a text off after this many lines, and shows by dots that there is more. */
export const fewLines = (most: number) =>
  ({ display: '-webkit-box', overflow: 'hidden', WebkitBoxOrient: 'vertical', WebkitLineClamp: most }) as const;

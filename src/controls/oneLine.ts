/** Keeps a text on its line, and shows by dots that there is more. */
export const oneLine = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const;

/** The same for a text that may take several lines. */
export const fewLines = (most: number) =>
  ({ display: '-webkit-box', overflow: 'hidden', WebkitBoxOrient: 'vertical', WebkitLineClamp: most }) as const;

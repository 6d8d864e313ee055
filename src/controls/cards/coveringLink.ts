/**
 * Lets the link that names a card take presses anywhere on it. What else can be pressed lies above it, by a `zIndex`,
 * and the card itself is `position: relative`.
 */
export const coveringLink = {
  textDecoration: 'none',
  '&::after': { content: '""', position: 'absolute', inset: 0 },
  '&:focus-visible': { outline: 'none', boxShadow: 'none' },
  '&:focus-visible::after': { outline: 'var(--focus-ring)', outlineOffset: -2 },
} as const;

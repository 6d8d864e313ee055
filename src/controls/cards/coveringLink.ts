/**
 * Lets the link that names a card take presses anywhere on it. Other controls on the card need a `zIndex` to lie above
 * the link, and the card itself needs `position: relative`.
 */
export const coveringLink = {
  textDecoration: 'none',
  '&::after': { content: '""', position: 'absolute', inset: 0 },
  '&:focus-visible': { outline: 'none', boxShadow: 'none' },
  '&:focus-visible::after': { outline: 'var(--focus-ring)', outlineOffset: -2 },
} as const;

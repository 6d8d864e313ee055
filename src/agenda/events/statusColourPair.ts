interface ColourPair {
  bg: string;
  color: string;
}

const info: ColourPair = { bg: 'var(--light-grey)', color: 'var(--dark-grey)' };

const pairs: Record<string, ColourPair> = {
  error: { bg: 'var(--StatusNokLight)', color: 'var(--action)' },
  success: { bg: 'var(--StatusOkLight)', color: 'var(--success)' },
  warn: { bg: 'var(--StatusRunningLight)', color: 'var(--secondary)' },
};

/** Background and text colour of a notice: "error", "success", "warn" or "info". */
export const statusColourPair = (kind: string): ColourPair => pairs[kind] ?? info;

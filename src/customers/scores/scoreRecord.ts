/** A score that a store obtained, and what it could obtain. */
export interface ScoreEntry {
  name?: string;
  /** Points obtained, or the percentage when `unit` is "%". */
  value?: number | null;
  /** Points that could be obtained. */
  compValue?: number | null;
  /** "%"; anything else means points. */
  unit?: string;
  /** 0 to 100. */
  scorePercent?: number | null;
  /** "green", "orange", "red" or "violet". */
  scoreColor?: string;
  /** The CSS colour in which `value` is shown. */
  valueColor?: string;
}

export interface ScorePart extends ScoreEntry {
  uid?: number;
}

export interface ScoreTheme extends ScoreEntry {
  /** The `name` of the part to which the theme belongs. */
  scorePart?: string;
}

/** The number of a sector's customers whose scores have one colour. */
export interface ScoreBand {
  name: string;
  color?: string;
  nbCustomers: number;
}

export interface RatedCustomer {
  cmrUid: number | string;
  cmrName: string;
  cmrCode?: string;
  score: number;
  scoreColor?: string;
}

/** The perfect-store scores of one customer, or of all customers in a representative's sector. */
export interface ScoreRecord {
  score?: ScoreEntry;
  scores_part?: ScorePart[];
  scores_them?: ScoreTheme[];
  /** Sent only for a sector, like the two lists below. */
  repartition_customers?: ScoreBand[];
  top_customers?: RatedCustomer[];
  flop_customers?: RatedCustomer[];
}

/** The points that could be obtained, after a sign: " / 50". Empty when the server does not send them. */
export const outOf = (sign: string, { compValue }: ScoreEntry) =>
  compValue === undefined || compValue === null ? '' : `${sign}${compValue}`;

/** Whether a store was never rated. */
export function isEmptyScores(scores: ScoreRecord | null | undefined): boolean {
  const hasValue = (scores?.score?.value ?? null) !== null;
  return !hasValue && !scores?.scores_part?.length && !scores?.scores_them?.length;
}

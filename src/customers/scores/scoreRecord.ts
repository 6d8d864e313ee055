/** One score of a store against what the maker wishes. */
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
  /** CSS colour of the value. */
  valueColor?: string;
}

export interface ScorePart extends ScoreEntry {
  uid?: number;
}

export interface ScoreTheme extends ScoreEntry {
  /** `name` of the part that the theme belongs to. */
  scorePart?: string;
}

/** How many customers of a sector have scores of one colour. */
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

/** What a customer achieves, or the customers of a representative's sector together. */
export interface ScoreRecord {
  score?: ScoreEntry;
  scores_part?: ScorePart[];
  scores_them?: ScoreTheme[];
  /** These three only for a sector. */
  repartition_customers?: ScoreBand[];
  top_customers?: RatedCustomer[];
  flop_customers?: RatedCustomer[];
}

/** " / 50"; empty where the server names no points that could be obtained. */
export const outOf = (sign: string, { compValue }: ScoreEntry) =>
  compValue === undefined || compValue === null ? '' : `${sign}${compValue}`;

/** True for a store that was never rated. */
export function isEmptyScores(scores: ScoreRecord | null | undefined): boolean {
  const hasValue = (scores?.score?.value ?? null) !== null;
  return !hasValue && !scores?.scores_part?.length && !scores?.scores_them?.length;
}

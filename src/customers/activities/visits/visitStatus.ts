/** `cll-status` of a visit. */
export enum VisitStatus {
  /** Being created, not saved yet. */
  New = -1,
  Planned = 0,
  InProgress = 1,
  /** Done, and not yet transmitted. */
  Done = 2,
  Transmitted = 3,
}

const planned = ['var(--info)', '#EAECF9'] as const;

const colors: Record<number, readonly [color: string, light: string]> = {
  [VisitStatus.New]: ['#f8f7fd', '#f8f7fd'],
  [VisitStatus.Planned]: planned,
  [VisitStatus.InProgress]: ['var(--secondary)', '#FFF7E6'],
  [VisitStatus.Done]: ['#26c281', '#E6F3F1'],
  [VisitStatus.Transmitted]: ['var(--success)', '#E6F3F1'],
};

/** The colour of a visit's status; the light one lies behind its card. */
export const statusColor = (status: number, light = false) => (colors[status] ?? planned)[light ? 1 : 0];

/** Key of the words before the name of a visit's user: he has only planned it as long as it is not started. */
export const authorText = (status: number) => (Number(status) === VisitStatus.Planned ? 'scheduled-by' : 'visited-by');

/** The values of a visit's `cll-status`. */
export enum VisitStatus {
  /** A visit that is being created and not saved yet. */
  New = -1,
  Planned = 0,
  InProgress = 1,
  /** The visit is over, but not transmitted yet. */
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

/** The colour of a visit's status. The light one is for the background of its card. */
export const statusColor = (status: number, light = false) => (colors[status] ?? planned)[light ? 1 : 0];

/** The key of the words before the name of a visit's user: "planned by" until the visit starts, then "visited by". */
export const authorText = (status: number) => (Number(status) === VisitStatus.Planned ? 'scheduled-by' : 'visited-by');

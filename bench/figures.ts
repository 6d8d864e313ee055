export type Aim = { atMost: number } | { timesBare: number } | { overBare: number };

export const ONE_FRAME: Aim = { atMost: 16 };

/** A line of the result: what the app needs, and the least that anybody would need for the same. */
export interface Figure {
  name: string;
  /** The unit of `value`; empty for a count. */
  unit: 'ms' | 'kB' | '';
  value: number;
  /** The time that the same requests, or the same drawing, take without the app. */
  bareMinimum?: number;
  aim?: Aim;
}

export const median = (values: number[]): number =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

export async function inMilliseconds(task: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await task();
  return performance.now() - start;
}

function judged({ unit, value, bareMinimum = 0, aim }: Figure) {
  const verdict = (text: string, reached: number, limit: number) => ({
    aim: text,
    met: reached <= limit ? 'yes' : 'NO',
  });
  if (!aim) return { aim: '', met: '' };
  if ('atMost' in aim) return verdict(`${aim.atMost} ${unit}`, value, aim.atMost);
  if ('timesBare' in aim) {
    const times = value / bareMinimum;
    return verdict(`${aim.timesBare} times the bare; is ${times.toFixed(2)}`, times, aim.timesBare);
  }
  const more = value - bareMinimum;
  return verdict(`${aim.overBare} ${unit} over the bare; is ${more.toFixed(0)}`, more, aim.overBare);
}

export function printFigures(figures: Figure[]): void {
  const number = (value: number | undefined, unit: string) =>
    value === undefined ? '' : `${value.toFixed(unit ? 1 : 0)} ${unit}`;
  const row = (figure: Figure) => ({
    measured: number(figure.value, figure.unit),
    'bare minimum': number(figure.bareMinimum, figure.unit),
    ...judged(figure),
  });
  console.table(Object.fromEntries(figures.map((figure) => [figure.name, row(figure)])));
}

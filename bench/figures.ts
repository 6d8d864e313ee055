/** One measured line: what the app needs, and the least that anybody would need for the same. */
export interface Figure {
  name: string;
  unit: 'ms' | 'kB';
  value: number;
  /** What the same requests, or the same drawing, take without the app. */
  bareMinimum?: number;
  aim?: string;
}

export const median = (values: number[]): number =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

export async function inMilliseconds(task: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await task();
  return performance.now() - start;
}

export function printFigures(figures: Figure[]): void {
  const number = (value: number | undefined, unit: string) =>
    value === undefined ? '' : `${value.toFixed(1)} ${unit}`;
  console.table(
    Object.fromEntries(
      figures.map(({ name, unit, value, bareMinimum, aim = '' }) => [
        name,
        { measured: number(value, unit), 'bare minimum': number(bareMinimum, unit), aim },
      ]),
    ),
  );
}

/**
 * Gives a gate through which only `most` requests run at a time, in the order of their coming. A browser has six lines
 * to a server: a burst that takes them all lets everything else on the screen wait.
 */
export function fewAtOnce(most: number) {
  const waiting: (() => void)[] = [];
  let free = most;

  return async <T>(request: () => Promise<T>): Promise<T> => {
    if (free > 0) free -= 1;
    else await new Promise<void>((start) => waiting.push(start));
    try {
      return await request();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else free += 1;
    }
  };
}

/**
 * Makes a function that runs at most `most` requests at a time, in the order of its calls. A browser has six
 * connections to a server: a burst that takes them all makes everything else on the screen wait.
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

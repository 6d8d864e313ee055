type QueryValue = string | number | undefined;

/** "?count=25&code=A&code=B", or nothing. Values go out as they are: encode what a person typed. */
export function queryString(values: Record<string, QueryValue | readonly QueryValue[]>): string {
  const pairs = Object.entries(values).flatMap(([key, value]) =>
    [value].flat().flatMap((single) => (single === undefined ? [] : `${key}=${single}`)),
  );
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

// The server's wildcard is the percent sign. An empty text sets no condition.
export const beginningWith = (text: string) => (text ? `${encodeURIComponent(text)}%25` : undefined);
export const containing = (text: string) => (text ? `%25${beginningWith(text)}` : undefined);
export const exactly = (text: string) => (text ? encodeURIComponent(text) : undefined);

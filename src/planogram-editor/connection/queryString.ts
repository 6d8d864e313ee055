type QueryValue = string | number | undefined;

/** Writes a query, "?count=25&code=A&code=B", or an empty text. Does not encode values: encode typed ones. */
export function queryString(values: Record<string, QueryValue | readonly QueryValue[]>): string {
  const pairs = Object.entries(values).flatMap(([key, value]) =>
    [value].flat().flatMap((single) => (single === undefined ? [] : `${key}=${single}`)),
  );
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

// Conditions for typed texts; an empty text sets none. The server's wildcard is the percent sign.
export const beginningWith = (text: string) => (text ? `${encodeURIComponent(text)}%25` : undefined);
export const containing = (text: string) => (text ? `%25${beginningWith(text)}` : undefined);
export const exactly = (text: string) => (text ? encodeURIComponent(text) : undefined);

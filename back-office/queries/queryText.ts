/** The parameters of a request in their order; a key may stand several times. */
export type Query = readonly (readonly [key: string, value: string])[];

/** Percent-decodes a text. A "%" that encodes nothing stays: barcode searches send "3012%". A "+" stays a "+". */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text.replace(/%(?![0-9a-f]{2})/gi, '%25'));
  } catch {
    return text;
  }
}

export function readQuery(text: string): Query {
  return text
    .split('&')
    .filter((pair) => pair !== '')
    .map((pair) => {
      const end = pair.indexOf('=');
      if (end >= 0) return [decodeText(pair.slice(0, end)), decodeText(pair.slice(end + 1))];
      // "info-n1<>1" has no "=": its sign stays with the key, as that of a bound does.
      const [, key = decodeText(pair), value = ''] = /^(.+?<>)(.*)$/.exec(decodeText(pair)) ?? [];
      return [key, value];
    });
}

/** A parameter that counts once, such as `count`; the last one wins. */
export function parameter(query: Query, key: string): string | undefined {
  return query.findLast(([name]) => name === key)?.[1];
}

/** Whether `fields` names this member. */
export const asksFor = (query: Query, field: string) => parameter(query, 'fields')?.includes(field) ?? false;

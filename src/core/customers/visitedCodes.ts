// The customers last opened on this device, newest first: one stored text that Corvia and Brisel both keep.

export const readVisitedCodes = (stored: string | null | undefined) => (stored ?? '').split(',').filter(Boolean);

/** The stored text with this code first, and without the oldest beyond `most`. */
export function withVisitedCode(stored: string | null | undefined, code: string, most = 8): string {
  const others = readVisitedCodes(stored).filter((visited) => visited !== code);
  return [code, ...others].slice(0, most).join(',');
}

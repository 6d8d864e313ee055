/** Decodes UTF-16LE bytes that arrived as one character each. A last odd byte counts as a character of its own. */
export function decodeUtf16Text(bytes: string): string {
  let text = '';
  for (let i = 0; i < bytes.length; i += 2) {
    const highByte = i + 1 < bytes.length ? bytes.charCodeAt(i + 1) : 0;
    text += String.fromCharCode(bytes.charCodeAt(i) + highByte * 256);
  }
  return text;
}

/** The languages that the editor speaks. */
const languageCodes = ['fr', 'en', 'de', 'es', 'it'] as const;

export type LanguageCode = (typeof languageCodes)[number];

export function toLanguageCode(text: string | null | undefined): LanguageCode | undefined {
  return languageCodes.find((code) => code === text);
}

/** Reads the page's language parameter. Fails on a language that the editor lacks, so that the caller can log it. */
export function parseLanguageParam(text: string): LanguageCode {
  const code = toLanguageCode(text);
  if (!code) throw new Error(`language code not supported : ${text}`);
  return code;
}

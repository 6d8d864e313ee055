/** Puts values in the place of `{name}`, nothing for a name without a value; a doubled brace stands for a single one. */
export function formatTemplate<T extends string | null | undefined>(template: T, values: Record<string, string> = {}) {
  return template
    ?.replace(/\{([^{}]+)\}/g, (_found, name: string) => values[name] ?? '')
    .replaceAll('{{', '{')
    .replaceAll('}}', '}') as T;
}

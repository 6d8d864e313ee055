/** Replaces each `{name}` by its value, or by nothing if it has none. A doubled brace stands for a single one. */
export function formatTemplate<T extends string | null | undefined>(template: T, values: Record<string, string> = {}) {
  return template
    ?.replace(/\{([^{}]+)\}/g, (_found, name: string) => values[name] ?? '')
    .replaceAll('{{', '{')
    .replaceAll('}}', '}') as T;
}

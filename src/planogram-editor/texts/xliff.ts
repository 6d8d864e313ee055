/** Texts by namespace and key. */
export type LanguageTexts = Record<string, Record<string, string>>;

const children = (element: Element, name: string) =>
  Array.from(element.children).filter((child) => child.localName === name);

/** Reads an XLIFF 1.2 document, where each group is a namespace. Leaves out what has no name or no text. */
export function parseXliffGroups(document: Document): LanguageTexts {
  const groups = Array.from(document.getElementsByTagName('group')).map((group) => {
    const texts = children(group, 'trans-unit')
      .map((unit) => [unit.getAttribute('id'), children(unit, 'target')[0]?.textContent])
      .filter(([key, text]) => key && text);
    return [group.getAttribute('id'), Object.fromEntries(texts)] as const;
  });
  return Object.fromEntries(groups.filter(([id, texts]) => id && Object.keys(texts).length > 0));
}

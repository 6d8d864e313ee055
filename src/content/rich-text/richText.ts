import { generateJSON, type JSONContent } from '@tiptap/core';
import { TextAlign } from '@tiptap/extension-text-align';
import { Color, FontFamily, FontSize, TextStyle } from '@tiptap/extension-text-style';
import { StarterKit } from '@tiptap/starter-kit';
import { cleanHtml } from '../../core/page/cleanHtml';
import { imageResize } from './imageResize';

/** The editor's text as JSON. Unlike HTML, it costs nothing to read at every key, however large its pictures are. */
export type RichText = JSONContent;

export const extensions = [
  StarterKit.configure({ link: { openOnClick: false } }),
  TextStyle,
  Color,
  FontFamily,
  FontSize,
  TextAlign.configure({ types: ['heading', 'paragraph'] }),
  imageResize,
];

/** Turns the rows of tables into lines: the editor has no tables, and would run all their cells into one word. */
function rowsToLines(content: DocumentFragment) {
  for (const cell of content.querySelectorAll('td:not(:last-child), th:not(:last-child)')) cell.append(' | ');
  for (const row of content.querySelectorAll('tr')) {
    const line = document.createElement('div');
    line.append(...[...row.children].flatMap((cell) => [...cell.childNodes]));
    row.closest('table')?.before(line);
    row.remove();
  }
}

/**
 * Converts somebody else's HTML for the editor. Sanitises it first, because the editor shows it in the app's own page.
 */
export function richTextOf(html: string): RichText {
  const template = document.createElement('template');
  template.innerHTML = cleanHtml(html);
  rowsToLines(template.content);
  return generateJSON(template.innerHTML, extensions);
}

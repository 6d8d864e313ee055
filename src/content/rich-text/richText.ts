import { generateJSON, type JSONContent } from '@tiptap/core';
import { TextAlign } from '@tiptap/extension-text-align';
import { Color, FontFamily, FontSize, TextStyle } from '@tiptap/extension-text-style';
import { StarterKit } from '@tiptap/starter-kit';
import { cleanHtml } from '../../core/page/cleanHtml';
import { imageResize } from './imageResize';

/** What the editor holds. Unlike its HTML it costs nothing to take at every key, however heavy its pictures are. */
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

/** The editor knows no tables, and would run all their cells into one word. */
function rowsToLines(content: DocumentFragment) {
  for (const cell of content.querySelectorAll('td:not(:last-child), th:not(:last-child)')) cell.append(' | ');
  for (const row of content.querySelectorAll('tr')) {
    const line = document.createElement('div');
    line.append(...[...row.children].flatMap((cell) => [...cell.childNodes]));
    row.closest('table')?.before(line);
    row.remove();
  }
}

/** Somebody else's HTML, which the editor will show in the app's own page: so it is cleaned first. */
export function richTextOf(html: string): RichText {
  const template = document.createElement('template');
  template.innerHTML = cleanHtml(html);
  rowsToLines(template.content);
  return generateJSON(template.innerHTML, extensions);
}

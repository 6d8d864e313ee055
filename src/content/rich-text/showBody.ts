import { cleanHtml } from '../../core/page/cleanHtml';
import { BODY_LOOK, BODY_TEXT } from './bodyLook';

/** A table that is wider than its place scrolls by itself, and the text around it stays. */
function letTablesScroll(body: HTMLElement) {
  for (const table of body.querySelectorAll('table:not(table table)')) {
    const frame = document.createElement('div');
    frame.style.overflowX = 'auto';
    frame.tabIndex = 0;
    table.replaceWith(frame);
    frame.append(table);
  }
}

/** Left to itself such a link would go to the app's own address. */
function followInnerLink(event: MouseEvent, body: HTMLElement) {
  const href = (event.target as Element).closest('a, area')?.getAttribute('href');
  if (!href?.startsWith('#')) return;
  event.preventDefault();
  const name = CSS.escape(href.slice(1));
  body.querySelector(`[id="${name}"], [name="${name}"]`)?.scrollIntoView();
}

/** Puts a sender's HTML, cleaned, into a place that keeps its styles from the app: a shadow root, or a frame's body. */
export function showBody(place: ShadowRoot | HTMLElement, html: string): void {
  const look = document.createElement('style');
  look.textContent = `.body { ${BODY_TEXT} overflow-x: auto; } ${BODY_LOOK}`;
  const body = place.ownerDocument.createElement('div');
  body.className = 'body';
  body.innerHTML = cleanHtml(html);
  letTablesScroll(body);
  body.addEventListener('click', (event) => followInnerLink(event, body));
  place.replaceChildren(look, body);
}

import { cleanHtml } from '../../core/page/cleanHtml';
import { BODY_LOOK, BODY_TEXT } from './bodyLook';

/** Makes a table that is too wide scroll by itself, while the text around it stays. */
function letTablesScroll(body: HTMLElement) {
  for (const table of body.querySelectorAll('table:not(table table)')) {
    const frame = document.createElement('div');
    frame.style.overflowX = 'auto';
    frame.tabIndex = 0;
    table.replaceWith(frame);
    frame.append(table);
  }
}

/** Scrolls to the target of a link within the text. By itself, such a link would lead to the app's own address. */
function followInnerLink(event: MouseEvent, body: HTMLElement) {
  const href = (event.target as Element).closest('a, area')?.getAttribute('href');
  if (!href?.startsWith('#')) return;
  event.preventDefault();
  const name = CSS.escape(href.slice(1));
  body.querySelector(`[id="${name}"], [name="${name}"]`)?.scrollIntoView();
}

/** Sanitises a sender's HTML and shows it where its styles cannot reach the app: in a shadow root or a frame's body. */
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

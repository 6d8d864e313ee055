import DOMPurify from 'dompurify';

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  // Links open in a new window: in the app's own they would end the session's drafts, and hand its opener to a
  // stranger. "*|" also finds the "xlink:href" of a link in a drawing.
  if (!element.matches('a[*|href]:not([href^="#"]), area[href]')) return;
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener noreferrer');
});

/** Attributes that lift an element out of its box, above the whole app, without any script. */
const ABOVE_THE_PAGE = ['popover', 'popovertarget', 'command', 'commandfor'];

/**
 * Sanitises foreign HTML: takes out all that runs or submits. Formatting, tables, links, styles and pictures stay, so
 * show it where its styles cannot reach the app, or forbid them. Put the result into the page unchanged: text that is
 * added afterwards can become markup. Import this only from code that is loaded lazily.
 */
export const cleanHtml = (html: string, forbiddenTags: string[] = []): string =>
  // Without FORCE_BODY a leading <style> would be read as part of the head, and dropped.
  DOMPurify.sanitize(html, { FORCE_BODY: true, FORBID_TAGS: ['form', ...forbiddenTags], FORBID_ATTR: ABOVE_THE_PAGE });

import DOMPurify from 'dompurify';

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  // In the app's own window a link would end the session's drafts, and hand its opener to a stranger.
  // "*|" also finds the "xlink:href" of a link in a drawing.
  if (!element.matches('a[*|href]:not([href^="#"]), area[href]')) return;
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener noreferrer');
});

/** Without any script these lift an element out of its box, above the whole app. */
const ABOVE_THE_PAGE = ['popover', 'popovertarget', 'command', 'commandfor'];

/**
 * Somebody else's HTML without anything that runs or submits. Formatting, tables, links, styles and pictures stay, so
 * show it where its styles cannot reach the app, or forbid them. What this gives must enter the page as it is: text that
 * is put in afterwards can become markup. Import it only from what is loaded lazily.
 */
export const cleanHtml = (html: string, forbiddenTags: string[] = []): string =>
  // Without FORCE_BODY a leading <style> would be read as part of the head, and dropped.
  DOMPurify.sanitize(html, { FORCE_BODY: true, FORBID_TAGS: ['form', ...forbiddenTags], FORBID_ATTR: ABOVE_THE_PAGE });

import type { KeyboardEvent } from 'react';

const STEPS: Record<string, 1 | -1> = {
  ArrowRight: 1,
  ArrowDown: 1,
  Enter: 1,
  Next: 1,
  Tab: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

const FOCUSABLE = 'input, textarea, select, a[href], area[href], iframe, [tabindex], [contenteditable=true]';
const BUTTONS = 'button, input[type=button], input[type=submit], .sd-btn';
const PASSED_OVER = `${BUTTONS}, [tabindex="-1"], [aria-disabled=true], [aria-hidden=true], :disabled`;

const fieldsOf = (form: HTMLElement) =>
  [...form.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (field) => !field.matches(PASSED_OVER) && field.getClientRects().length > 0,
  );

/** Lets arrows, Enter and Tab go from field to field, for those who fill a form on a keyboard. */
export function moveByKeys(event: KeyboardEvent<HTMLElement>): void {
  const { key, currentTarget: form } = event;
  const target = event.target as HTMLElement;
  const step = key === 'Tab' && event.shiftKey ? -1 : STEPS[key];
  // An open list or calendar lies outside the form's element, and keeps its keys.
  if (!step || !form.contains(target) || !target.closest('.sd-question')) return;
  if (event.nativeEvent.isComposing || (key === 'Enter' && target.matches(BUTTONS))) return;

  const side = step > 0 ? Node.DOCUMENT_POSITION_FOLLOWING : Node.DOCUMENT_POSITION_PRECEDING;
  const beyond = fieldsOf(form).filter((field) => target.compareDocumentPosition(field) === side);
  const next = beyond.at(step > 0 ? 0 : -1);
  // Tab leaves the last field as usual, because no other key leads to the buttons that complete and close the form.
  if (!next && key === 'Tab') return;
  event.preventDefault();
  event.stopPropagation();
  next?.focus();
}

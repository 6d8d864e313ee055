import { useEffect, useEffectEvent } from 'react';

const POPOVER = '[data-event-popover]';

/** Whether an element is in a pop-up, or in a calendar, menu, dialog or notice that lies above the screen. */
export const isAboveScreen = (target: EventTarget | null) =>
  target instanceof Element &&
  target.closest(`${POPOVER}, .MuiModal-root, .MuiPickerPopper-root, .MuiSnackbar-root`) !== null;

/** Whether the user types in a pop-up: the browser then scrolls the page itself, to keep the field in sight. */
const isTyping = () => document.activeElement?.matches(`${POPOVER} :is(input, textarea, [contenteditable])`);

/** Closes a pop-up when the user presses or scrolls anything but its card. The focus then returns to that card. */
export function useDismissal(card: HTMLElement, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    const closeOutside = ({ target }: Event) => isAboveScreen(target) || close();
    const { top } = card.getBoundingClientRect();
    // Ignores the late event of the scroll that brought the card into view.
    const hasMoved = () => card.getBoundingClientRect().top !== top;
    const passive = { signal, passive: true, capture: true };
    // Not in the capture phase: a calendar must see that the pop-up was still open at this press.
    window.addEventListener('pointerdown', (press) => card.contains(press.target as Node) || closeOutside(press), {
      signal,
    });
    window.addEventListener('wheel', closeOutside, passive);
    window.addEventListener('touchmove', closeOutside, passive);
    window.addEventListener('scroll', (scroll) => hasMoved() && !isTyping() && closeOutside(scroll), passive);
    return () => {
      listening.abort();
      if (document.activeElement === document.body) card.focus({ preventScroll: true });
    };
  }, [card]);
}

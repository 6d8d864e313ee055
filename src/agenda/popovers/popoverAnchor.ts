import type { MouseEvent } from 'react';

/** Where a pop-up hangs. */
export interface PopoverAnchor {
  /** The event's card. */
  contextElement: HTMLElement;
  getBoundingClientRect: () => DOMRect;
  placement: 'left-start' | 'right-start' | 'bottom-start';
}

/** Beside a card, towards the middle of the window. */
export const cardAnchor = (card: HTMLElement): PopoverAnchor => ({
  contextElement: card,
  getBoundingClientRect: () => card.getBoundingClientRect(),
  placement: card.getBoundingClientRect().left > window.innerWidth / 2 ? 'left-start' : 'right-start',
});

/** Under the clicked point of a card, wherever the card goes; under the card itself for the keyboard. */
export function pointerAnchor({
  currentTarget: card,
  clientX,
  clientY,
  detail,
}: MouseEvent<HTMLElement>): PopoverAnchor {
  const clicked = card.getBoundingClientRect();
  const [x, y] = detail === 0 ? [0, clicked.height] : [clientX - clicked.left, clientY - clicked.top];
  return {
    contextElement: card,
    getBoundingClientRect: () => {
      const { left, top } = card.getBoundingClientRect();
      return new DOMRect(left + x, top + y, 0, 0);
    },
    placement: 'bottom-start',
  };
}

import type { MouseEvent } from 'react';

/** The place at which a pop-up opens. */
export interface PopoverAnchor {
  /** The event's card. */
  contextElement: HTMLElement;
  getBoundingClientRect: () => DOMRect;
  placement: 'left-start' | 'right-start' | 'bottom-start';
}

/** Puts a pop-up beside a card, towards the middle of the window. */
export const cardAnchor = (card: HTMLElement): PopoverAnchor => ({
  contextElement: card,
  getBoundingClientRect: () => card.getBoundingClientRect(),
  placement: card.getBoundingClientRect().left > window.innerWidth / 2 ? 'left-start' : 'right-start',
});

/** Puts a pop-up under the clicked point of a card, and moves it with the card; after a key press, under the card. */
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

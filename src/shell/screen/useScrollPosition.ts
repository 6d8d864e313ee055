import { type RefObject, useEffectEvent } from 'react';
import { useOnChange } from '../../core/page/useOnChange';

const RECORD_AFTER_MS = 140;

/** The events by which the user takes over the scrolling. */
const touches = ['pointerdown', 'touchmove', 'wheel', 'keydown'];

/**
 * Scrolls to the position, and again while the content above it still grows, until the user touches the page. From then
 * on reports where he scrolls to. Returns the function that ends it.
 */
function followScrolling(element: HTMLElement, position: number, tell: (position: number) => void): () => void {
  const end = new AbortController();
  const { signal } = end;
  let timer: number | undefined;
  const record = () => {
    window.clearTimeout(timer);
    timer = window.setTimeout(() => tell(element.scrollTop), RECORD_AFTER_MS);
  };
  const restore = () => {
    element.scrollTop = position;
  };
  const growth = new ResizeObserver(restore);
  const letGo = () => {
    growth.disconnect();
    element.addEventListener('scroll', record, { signal });
  };

  restore();
  if (position === 0) letGo();
  else {
    for (const child of element.children) growth.observe(child);
    for (const touch of touches) window.addEventListener(touch, letGo, { signal, capture: true, passive: true });
  }
  return () => {
    end.abort();
    growth.disconnect();
    window.clearTimeout(timer);
  };
}

/** Keeps where a list was scrolled to, and scrolls it there again once `enabled` says that it is drawn. */
export function useScrollPosition(
  reference: RefObject<HTMLElement | null> | null | undefined,
  position: number,
  setPosition: (position: number) => void,
  enabled = true,
  elementId = '',
): void {
  const tell = useEffectEvent(setPosition);

  // The position is restored once, not at each scroll.
  useOnChange([reference, elementId, enabled], () => {
    const element = reference ? reference.current : document.getElementById(elementId);
    if (enabled && element) return followScrolling(element, position, (scrolled) => tell(scrolled));
  });
}

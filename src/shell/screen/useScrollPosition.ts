import { type RefObject, useEffect } from 'react';

const RECORD_AFTER_MS = 140;

/** Keeps where a list was scrolled to, and scrolls it there again once `enabled` says that it is drawn. */
export function useScrollPosition(
  reference: RefObject<HTMLElement | null> | null | undefined,
  position: number,
  setPosition: (position: number) => void,
  enabled = true,
  elementId?: string,
): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the position is restored once, not at each scroll
  useEffect(() => {
    const element = reference ? reference.current : elementId ? document.getElementById(elementId) : null;
    if (!enabled || !element) return;
    element.scrollTop = position;

    let timer: number | undefined;
    const record = () => {
      window.clearTimeout(timer);
      timer = window.setTimeout(() => setPosition(element.scrollTop), RECORD_AFTER_MS);
    };
    element.addEventListener('scroll', record);
    return () => {
      window.clearTimeout(timer);
      element.removeEventListener('scroll', record);
    };
  }, [reference, elementId, enabled]);
}

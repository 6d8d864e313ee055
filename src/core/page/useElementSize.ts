import { type RefCallback, useCallback, useState } from 'react';

export interface ElementSize {
  width: number;
  height: number;
}

/** Calls back with the content size of the element that gets the reference, at first and on every change. */
function useResizeObserver(resized: (size: ElementSize) => void): RefCallback<Element> {
  return useCallback(
    (element) => {
      if (!element) return;
      const observer = new ResizeObserver(([entry]) => {
        if (entry) resized({ width: entry.contentRect.width, height: entry.contentRect.height });
      });
      observer.observe(element);
      return () => observer.disconnect();
    },
    [resized],
  );
}

/** The element's size in pixels: 0 until measured. */
export function useElementSize(): [ref: RefCallback<Element>, size: ElementSize] {
  const [size, setSize] = useState<ElementSize>({ width: 0, height: 0 });
  return [useResizeObserver(setSize), size];
}

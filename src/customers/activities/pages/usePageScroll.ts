import { useRef, useState } from 'react';
import type { VirtualizerHandle } from 'virtua';
import { useScrollPosition } from '../../../shell/screen/useScrollPosition';
import type { Activities } from '../useActivities';

/**
 * Restores the scroll position of the open page, and saves it. Returns the `scroller` ref, in the form that `LongList`
 * takes.
 */
export function usePageScroll({ view, keepScroll }: Activities) {
  const scroller = useRef<HTMLDivElement>(null);
  const list = useRef<VirtualizerHandle>(null);
  useScrollPosition(scroller, view.pageScroll, (pageScroll) =>
    keepScroll({ pageScroll, cardHeights: list.current?.cache }),
  );
  const [area] = useState({ scroller, list, heights: view.cardHeights });
  return area;
}

import { type RefObject, useLayoutEffect, useState } from 'react';

/** How many extra rows are rendered on each side of the view, so that a quick finger meets no gap. */
const SPARE_ROWS = 3;

/**
 * The range of rows near the view of a scrolling box. All rows are equally high, so none is measured: a list that
 * measures renders each new row twice, first unseen.
 */
export function useRowsInView(scroller: RefObject<HTMLElement | null>, rowHeight: number, rowCount: number) {
  const [top, setTop] = useState(0);
  const [fitting, setFitting] = useState(0);

  useLayoutEffect(() => {
    const box = scroller.current;
    if (!box) return;
    const follow = () => setTop(Math.floor(box.scrollTop / rowHeight));
    const measure = () => setFitting(Math.ceil(box.clientHeight / rowHeight));
    const watcher = new ResizeObserver(measure);
    measure();
    watcher.observe(box);
    box.addEventListener('scroll', follow, { passive: true });
    return () => {
      watcher.disconnect();
      box.removeEventListener('scroll', follow);
    };
  }, [scroller, rowHeight]);

  const count = fitting + 2 * SPARE_ROWS;
  const first = Math.max(0, Math.min(top - SPARE_ROWS, rowCount - count));
  return { first, end: first + count };
}

import { useCallback, useEffect, useReducer, useRef } from 'react';
import { useLocation } from 'react-router';
import { appStore } from '../../core/store/appStore';
import { updateBreadcrumbs } from '../../core/store/historySlice';
import { lastEntry } from '../../shell/screen/screenEntries';
import { type ActivityView, startView } from './activityView';

type Positions = Partial<Pick<ActivityView, 'overviewScroll' | 'asideScroll' | 'pageScroll' | 'cardHeights'>>;

/** The view of a screen with activities. Every change re-renders the screen, except for scroll positions. */
export function useActivityView() {
  const { pathname } = useLocation();
  const view = useRef(startView());
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);

  const setView = useCallback((change: (old: ActivityView) => ActivityView) => {
    view.current = change(view.current);
    drawAgain();
  }, []);

  const save = () => {
    // On the way back, the screen still shows for a moment after its history entry has been removed.
    if (lastEntry()?.path === pathname) appStore.dispatch(updateBreadcrumbs({ breadcrumbObj: { view: view.current } }));
  };

  // Saves scroll positions without a re-render: rendering all cards while the user scrolls would hold up the next
  // swipe.
  const keepScroll = (positions: Positions) => {
    view.current = { ...view.current, ...positions };
    save();
  };

  // Saves again, because the screen has just saved the view that it rendered, and the user may have scrolled since
  // then.
  const drawn = view.current;
  useEffect(() => {
    if (drawn !== view.current) save();
  });

  return { view: drawn, setView, keepScroll };
}

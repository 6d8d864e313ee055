import { useCallback, useEffect, useReducer, useRef } from 'react';
import { useLocation } from 'react-router';
import { appStore } from '../../core/store/appStore';
import { updateBreadcrumbs } from '../../core/store/historySlice';
import { lastEntry } from '../../shell/screen/screenEntries';
import { type ActivityView, startView } from './activityView';

type Positions = Partial<Pick<ActivityView, 'overviewScroll' | 'asideScroll' | 'pageScroll' | 'cardHeights'>>;

/** The view of a screen with activities. Every change draws the screen again, but that of a scroll position. */
export function useActivityView() {
  const { pathname } = useLocation();
  const view = useRef(startView());
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);

  const setView = useCallback((change: (old: ActivityView) => ActivityView) => {
    view.current = change(view.current);
    drawAgain();
  }, []);

  const save = () => {
    // On the way back the screen still shows for a moment after its entry has gone.
    if (lastEntry()?.path === pathname) appStore.dispatch(updateBreadcrumbs({ breadcrumbObj: { view: view.current } }));
  };

  // Drawing all cards again between two strokes of a finger would hold up the second one.
  const keepScroll = (positions: Positions) => {
    view.current = { ...view.current, ...positions };
    save();
  };

  // The screen has saved what it drew, which may have begun before the last stroke ended.
  const drawn = view.current;
  useEffect(() => {
    if (drawn !== view.current) save();
  });

  return { view: drawn, setView, keepScroll };
}

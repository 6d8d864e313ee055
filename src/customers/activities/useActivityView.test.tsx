/*
 * Checks that `useActivityView` and `Screen` together keep a scroll position that is saved between
 * a render and the saving of its view. `Sheet` puts the view into the screen's entry and reports
 * each render, and the test answers one of these reports with `keepScroll`.
 */
import { act } from '@testing-library/react';
import { useLayoutEffect, useMemo } from 'react';
import { expect, test } from 'vitest';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { Screen } from '../../shell/screen/Screen';
import { lastEntry } from '../../shell/screen/screenEntries';
import { useActivityView } from './useActivityView';

type View = ReturnType<typeof useActivityView>;

/** Calls `onDrawn` before the screen saves the view that it rendered. */
function Sheet({ onDrawn }: { onDrawn: (view: View) => void }) {
  const activities = useActivityView();
  // Changes only with the view, so a render for another reason passes `Screen` the same entry.
  const entry = useMemo(() => ({ view: activities.view }), [activities.view]);
  // Has no dependency list, so it reports after every render.
  useLayoutEffect(() => onDrawn(activities));
  return <Screen title="Client" breadcrumbsState={entry} />;
}

test('a scroll position saved during a render is not overwritten by the older view of that render', async () => {
  let sheet: View | undefined;
  const onDrawn = (drawn: View) => {
    sheet = drawn;
    // Acts only on the render that `setView` causes below. The view of that render was made before
    // the 5000 was known.
    if (drawn.view.page === 1) drawn.keepScroll({ overviewScroll: 5000 });
  };
  await act(async () => renderInApp(<Sheet onDrawn={onDrawn} />, '/customer/7'));
  act(() => sheet?.setView((old) => ({ ...old, page: 1 })));
  // The entry needs both values: the page from the render and the position saved after it.
  expect(lastEntry()?.view).toMatchObject({ page: 1, overviewScroll: 5000 });
});

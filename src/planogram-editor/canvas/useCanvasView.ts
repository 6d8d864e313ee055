import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { useElementSize } from '../../core/page/useElementSize';
import { useOnChange } from '../../core/page/useOnChange';
import { useDragSession } from '../drag/DragKit';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { appConfig } from '../launch/editorConfig';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectContentRectWithMargin } from '../store/drawingSelectors';
import { selectForceOffsetX } from '../store/selectors';
import { noView, viewGeometry } from './viewGeometry';

interface ScrollSettings {
  scrollResponsiveWidthRatio: number;
  scrollStep: number;
}

/** Computes which part of the planogram the canvas shows, and gives the functions that move it. */
export function useCanvasView({ scrollResponsiveWidthRatio, scrollStep }: ScrollSettings) {
  const dispatch = useBriselDispatch();
  const session = useDragSession();
  const { margin, minimapMargin } = appConfig.planogram;
  const padded = useBriselSelector(selectContentRectWithMargin(margin));
  const forceOffsetX = useBriselSelector(selectForceOffsetX);
  const [boxRef, box] = useElementSize();
  const [requestedOffset, scrollTo] = useState(0);
  const [coveredWidth, setCoveredWidth] = useState<number>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the side box changes its size with the view
  useLayoutEffect(() => {
    const sideBox = document.getElementById('leftSideBox');
    if (!sideBox) return;
    // On a phone the side box lies across the top, and covers nothing on the left.
    const isBeside = sideBox.offsetHeight === sideBox.offsetParent?.clientHeight;
    setCoveredWidth(isBeside ? sideBox.offsetWidth : 0);
  }, [box]);

  const view = useMemo(
    () =>
      coveredWidth === undefined ? noView : viewGeometry({ padded, minimapMargin, box, coveredWidth, requestedOffset }),
    [padded, minimapMargin, box, coveredWidth, requestedOffset],
  );

  useEffect(() => {
    if (forceOffsetX === null) return;
    // Puts the gondola beside the panel that edits it, not under it.
    scrollTo(forceOffsetX - view.covered);
    dispatch(briselActions.setForceOffsetX(null));
  }, [forceOffsetX, view.covered, dispatch]);

  // After the view has moved, another shelf may lie under a resting pointer.
  useOnChange([view.shownOffset, session], () => session.refresh());

  const scrollDriver = useMemo(
    (): ScrollDriver => ({
      doScroll: (distance) => scrollTo((offset) => offset + distance),
      scrollStep,
      leftThreshold: box.width * scrollResponsiveWidthRatio,
      rightThreshold: box.width * (1 - scrollResponsiveWidthRatio),
      bottomThreshold: box.height,
    }),
    [box, scrollStep, scrollResponsiveWidthRatio],
  );

  return { boxRef, box, view, scrollTo, scrollDriver };
}

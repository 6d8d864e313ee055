import { styled } from '@mui/material/styles';
import { memo, type PropsWithChildren, type RefObject } from 'react';
import { useScrollPosition } from '../../../shell/screen/useScrollPosition';
import type { Activities } from '../useActivities';

/** Props of `Screen` for both compact screens, which scroll within their `CompactBody`. */
export const compactScreen = { hideSettings: true, fullWidth: true, disablePaddingLeftRight: true };

const Body = styled('div')({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  height: 'var(--below-header)',
});

type CompactBodyProps = PropsWithChildren<{ isCovered: boolean }>;

const DrawnWhileInSight = memo(
  ({ children }: CompactBodyProps) => children,
  (_, { isCovered }) => isCovered,
);

/**
 * The part of a compact screen below the top bar. While a full page covers it, it keeps its scroll position and folded
 * sections, and does not re-render.
 */
export const CompactBody = (props: CompactBodyProps) => (
  <Body inert={props.isCovered}>
    <DrawnWhileInSight {...props} />
  </Body>
);

export const CompactScroller = styled('div')({ flex: 1, minHeight: 0, overflow: 'hidden auto' });

/** A single column, also on a tablet. Its end stays clear of the floating button. */
export const CompactColumn = styled('div')({
  boxSizing: 'border-box',
  maxWidth: '56rem',
  margin: '0 auto',
  padding: '0 0.75rem 8.5rem',
});

interface CompactOverviewProps {
  activities: Activities;
  scroller: RefObject<HTMLDivElement | null>;
}

/** The column with the sections. Restores its scroll position. */
export function CompactOverview({ activities, scroller, children }: PropsWithChildren<CompactOverviewProps>) {
  const { view, keepScroll } = activities;
  useScrollPosition(scroller, view.overviewScroll, (overviewScroll) => keepScroll({ overviewScroll }));
  return (
    <CompactScroller ref={scroller} data-testid="compact-overview">
      <CompactColumn>{children}</CompactColumn>
    </CompactScroller>
  );
}

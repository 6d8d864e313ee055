import { styled } from '@mui/material/styles';
import { memo, type PropsWithChildren, type RefObject } from 'react';
import { useScrollPosition } from '../../../shell/screen/useScrollPosition';
import type { Activities } from '../useActivities';

/** For the `Screen` of both compact screens, which scroll within their `CompactBody`. */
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

/** All below the top bar. Under a full page it keeps its position and its folds, and is not drawn again. */
export const CompactBody = (props: CompactBodyProps) => (
  <Body inert={props.isCovered}>
    <DrawnWhileInSight {...props} />
  </Body>
);

export const CompactScroller = styled('div')({ flex: 1, minHeight: 0, overflow: 'hidden auto' });

/** One column, also on a tablet. Its end stays clear of the floating button. */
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

/** The column with the sections, which is found again where it was scrolled to. */
export function CompactOverview({ activities, scroller, children }: PropsWithChildren<CompactOverviewProps>) {
  const { view, keepScroll } = activities;
  useScrollPosition(scroller, view.overviewScroll, (overviewScroll) => keepScroll({ overviewScroll }));
  return (
    <CompactScroller ref={scroller} data-testid="compact-overview">
      <CompactColumn>{children}</CompactColumn>
    </CompactScroller>
  );
}

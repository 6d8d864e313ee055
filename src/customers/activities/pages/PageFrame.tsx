import type { CSSProperties, ReactNode } from 'react';
import { LongList } from '../../../controls/cards/CardRows';
import { FullScreenOverlayPage } from '../../../shell/FullScreenOverlayPage';
import type { ActionAreaProps } from '../../../shell/top-bar/ActionArea';
import type { TitleAreaProps } from '../../../shell/top-bar/TitleArea';
import type { TopBarProps } from '../../../shell/top-bar/TopBar';
import { recordTitle } from '../../../shell/top-bar/titleLooks';
import type { Activities } from '../useActivities';
import { usePageScroll } from './usePageScroll';

export interface PageFrameProps
  extends TitleAreaProps,
    Omit<ActionAreaProps, 'customActionBtns'>,
    Pick<TopBarProps, 'hideBackButton' | 'areasSizes'> {
  activities: Activities;
  /** Id of the top of the content, which a new page of a list brings into view. */
  topId: string;
  /** At the end of the bar. */
  buttons?: ReactNode;
  /** Before the content, over its whole height. */
  aside?: ReactNode;
  style?: CSSProperties;
  children: ReactNode;
}

/** A page over the overview of a sheet or a visit, to which it leads back. It is found again where it was scrolled to. */
export function PageFrame({ activities, topId, buttons, aside, style, children, ...bar }: PageFrameProps) {
  const { open, host } = activities;
  const area = usePageScroll(activities);
  return (
    <FullScreenOverlayPage
      {...recordTitle}
      // Beside only the way back, a phone gives the title all the rest.
      areasSizes={buttons ? undefined : ['2.75rem', 'auto', '0']}
      {...bar}
      $show
      setShow={() => open()}
      customActionBtns={buttons}
      customTopId={`${topId}-header`}
      containerRef={area.scroller}
      $greyBg={!host.isCompact}
    >
      <div style={{ display: 'flex' }}>
        {aside}
        <div style={{ flex: 1, minWidth: 0, padding: '0.5rem 1rem 5rem', ...style }}>
          <div id={topId} />
          <LongList value={host.isCompact ? area : undefined}>{children}</LongList>
        </div>
      </div>
    </FullScreenOverlayPage>
  );
}

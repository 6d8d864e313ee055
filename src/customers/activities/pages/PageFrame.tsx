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
  /** The id of the top of the content. Lists scroll it into view when the user turns a page. */
  topId: string;
  /** Buttons at the end of the top bar. */
  buttons?: ReactNode;
  /** A column before the content, as high as the page. */
  aside?: ReactNode;
  style?: CSSProperties;
  children: ReactNode;
}

/**
 * A full page over the overview of a sheet or visit. Its back button leads to the overview. Restores its scroll
 * position.
 */
export function PageFrame({ activities, topId, buttons, aside, style, children, ...bar }: PageFrameProps) {
  const { open, host } = activities;
  const area = usePageScroll(activities);
  return (
    <FullScreenOverlayPage
      {...recordTitle}
      // Without `buttons`, gives the title all the room beside the back button, which a phone needs.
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

import { type CSSProperties, type ReactNode, useRef } from 'react';
import { kindSquare } from '../../controls/pictures/RecordKindIcon';
import { FullScreenOverlayPage } from '../../shell/FullScreenOverlayPage';
import { useScrollPosition } from '../../shell/screen/useScrollPosition';
import { RailPlace } from './CustomerDataDrawer';
import { SheetTab } from './sheetTabs';
import type { CustomerSheet } from './useCustomerSheet';

interface SheetPageProps {
  sheet: CustomerSheet;
  title: string;
  subtitle?: string;
  logo?: ReactNode;
  buttons?: ReactNode;
  hideBackButton?: boolean;
  style?: CSSProperties;
  children: ReactNode;
}

/** The sign of a kind of record before the title. */
export const titleIcon = kindSquare;

/** For bars whose title has a logo: the two stay together in the middle. */
export const titleBesideLogo = { centerRegionFitContent: true, centerRegionMargin: '0 0 0 0.5rem' };

/** What a new page of a list brings into view. */
export const sheetPageTopId = 'top-customer-detail';

/** A page of the customer sheet other than the overview, to which it leads back. */
export function SheetPage({ sheet, buttons, style, children, ...bar }: SheetPageProps) {
  const { view, changeView, openTab } = sheet;
  const scroller = useRef<HTMLDivElement>(null);
  useScrollPosition(scroller, view.pageScroll, (pageScroll) => changeView({ pageScroll }));
  return (
    <FullScreenOverlayPage
      {...bar}
      $show
      setShow={() => openTab(SheetTab.Overview)}
      customActionBtns={buttons}
      customTopId="top-customer-detail-header"
      containerRef={scroller}
      topHeaderHeight="var(--header-height)"
      {...titleBesideLogo}
      $greyBg
    >
      <div style={{ display: 'flex' }}>
        <RailPlace />
        <div style={{ flex: 1, minWidth: 0, padding: '0.5rem 1rem 5rem', ...style }}>
          <div id={sheetPageTopId} />
          {children}
        </div>
      </div>
    </FullScreenOverlayPage>
  );
}

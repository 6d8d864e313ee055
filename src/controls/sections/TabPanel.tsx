import type { ComponentProps } from 'react';
import { barHeights } from '../../core/page/environment';

interface TabPanelProps extends ComponentProps<'div'> {
  /** The number of the tab on display. */
  value: number;
  /** The number of this panel's tab. */
  index: number;
}

/** The content of one tab. It exists only while its tab is chosen. */
export function TabPanel({ value, index, children, ...attributes }: TabPanelProps) {
  const isShown = value === index;
  return (
    <div
      role="tabpanel"
      hidden={!isShown}
      id={`full-width-tabpanel-${index}`}
      aria-labelledby={`full-width-tab-${index}`}
      {...attributes}
    >
      {isShown && children}
    </div>
  );
}

/** A panel that fills the screen below the top bar and the tabs. A `style` replaces that height. */
export function FullHeightTabPanel({ marginBottom = 0, ...props }: TabPanelProps & { marginBottom?: string | number }) {
  const height = `calc(100vh - ${barHeights().topBar} - 125px)`;
  return <TabPanel style={{ height, marginBottom }} {...props} />;
}

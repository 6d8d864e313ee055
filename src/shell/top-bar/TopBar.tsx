import Box from '@mui/material/Box';
import { type ReactNode, Suspense } from 'react';
import { lazyComponent } from '../../controls/lazyComponent';
import { BackButton } from '../screen/BackButton';
import { AccountArea, type AccountAreaProps } from './AccountArea';
import { ActionArea, type ActionAreaProps } from './ActionArea';
import { TitleArea, type TitleAreaProps } from './TitleArea';

// Loaded lazily: the sign-in page shows no tabs, and must open fast.
const NavTabs = lazyComponent(async () => (await import('./NavTabs')).NavTabs);

export interface TopBarProps extends TitleAreaProps, ActionAreaProps, AccountAreaProps {
  /** Least width of the left area, width of the centre, least width of the right area. */
  areasSizes?: [left?: string, centre?: string, right?: string];
  /** Shown in place of the back button. */
  customLeftArea?: ReactNode;
  hideBackButton?: boolean;
  /** Prefix of the back button's test id. */
  customId?: string;
  noBackButtonText?: boolean;
  /** Shows the navigation tabs in place of the title. */
  displayNav?: boolean;
  /** Shows the screen's own buttons at the right, in place of the account. */
  hideSettings?: boolean;
  customZindex?: number;
  /** Makes the bar transparent, for the sign-in page. */
  $isLogin?: boolean;
  $customPadding?: string;
}

/** The strip above every screen: back, title, and the screen's buttons or the user's account. */
export function TopBar(props: TopBarProps) {
  const { customTopId = 'top', customZindex = 10, $isLogin, $customPadding = '10px', displayNav } = props;
  const [leftWidth, centreWidth, rightWidth] = props.areasSizes ?? [];
  const RightArea = props.hideSettings ? ActionArea : AccountArea;

  return (
    <>
      {/* Marks the top for scrolling: the bar itself sticks, and so is always in view. */}
      <div id={customTopId} />
      <Box
        component="header"
        sx={{
          position: 'sticky',
          top: 0,
          zIndex: customZindex,
          display: 'flex',
          flexShrink: 0,
          alignItems: 'center',
          boxSizing: 'border-box',
          width: '100%',
          // Screens are laid out below exactly this height.
          height: 'var(--header-height)',
          p: $customPadding,
          backgroundColor: $isLogin ? 'transparent' : '#fff',
          borderBottom: $isLogin ? 'none' : '1px solid var(--divider)',
        }}
      >
        <Box sx={{ display: 'flex', flex: props.customLeftArea && displayNav ? 'none' : '1 1 0', minWidth: leftWidth }}>
          {props.customLeftArea ??
            (!props.hideBackButton && <BackButton customId={props.customId} noText={props.noBackButtonText} />)}
        </Box>
        {displayNav ? (
          <Suspense>
            <NavTabs beforeNavigate={props.beforeNavigateNavFnc} />
          </Suspense>
        ) : (
          <TitleArea {...props} width={centreWidth} />
        )}
        <RightArea {...props} minWidth={rightWidth} />
      </Box>
    </>
  );
}

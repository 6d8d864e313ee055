import Box from '@mui/material/Box';
import type { ReactNode } from 'react';
import { OverlayBackdrop } from '../controls/dialogs/Backdrops';
import { LoadingSpinner } from '../controls/LoadingSpinner';
import { appEdition } from '../core/config/edition';
import { useAppSelector } from '../core/store/appStore';
import { SideMenuPanel } from './SideMenu';

const contentInFlow = { position: 'relative', height: '100dvh', backgroundColor: 'var(--background-color)' };

const contentAtBottom = (showMenu: boolean) => ({
  position: 'fixed',
  bottom: 0,
  height: showMenu ? 'calc(100dvh - var(--header-height))' : '100dvh',
  backgroundColor: '#fff',
});

/** Blocks the whole page while something loads: behind white, or see-through while the screen stays visible. */
function LoadingOverlay() {
  const isTransparent = useAppSelector((state) => state.ui.transparentLoading);
  const isLoading = useAppSelector(({ ui, auth, user }) => ui.loading || auth.loading || user.loading);
  if (!isLoading && !isTransparent) return null;
  return (
    <>
      <OverlayBackdrop $show transparent={isTransparent} color="#fff" />
      <LoadingSpinner />
    </>
  );
}

/** What stands around every route: the loading overlay, the area in which a screen scrolls, the side menu. */
export function MainLayout({ children }: { children: ReactNode }) {
  const showMenu = useAppSelector((state) => state.ui.settings.showMenu);
  return (
    <>
      <LoadingOverlay />
      <Box
        component="main"
        id="content-main-html-element"
        sx={{
          display: 'flex',
          flexDirection: 'column',
          flexGrow: 1,
          left: 0,
          width: '100%',
          minWidth: 0,
          zIndex: 100,
          p: 0,
          overflowY: 'auto',
          ...(appEdition === 'CORVIA' ? contentInFlow : contentAtBottom(showMenu)),
        }}
      >
        {children}
      </Box>
      {showMenu && <SideMenuPanel />}
    </>
  );
}

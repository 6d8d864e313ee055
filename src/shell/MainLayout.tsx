import Box from '@mui/material/Box';
import { type ReactNode, useEffect } from 'react';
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

function ignorePress(event: KeyboardEvent) {
  if (event.key === 'Enter' || (event.key === ' ' && event.target instanceof HTMLButtonElement)) {
    event.preventDefault();
    event.stopPropagation();
  }
}

/** Blocks the whole page while something loads: behind white, or see-through while the screen stays visible. */
function LoadingOverlay() {
  const isTransparent = useAppSelector((state) => state.ui.transparentLoading);
  const isLoading = useAppSelector(({ ui, auth, user }) => ui.loading || auth.loading || user.loading);
  const isBlocked = isLoading || isTransparent;

  // The focus stays in the form that is being saved: a second "Enter" would save it twice.
  useEffect(() => {
    if (!isBlocked) return;
    window.addEventListener('keydown', ignorePress, true);
    return () => window.removeEventListener('keydown', ignorePress, true);
  }, [isBlocked]);

  if (!isBlocked) return null;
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

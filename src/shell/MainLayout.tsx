import Box from '@mui/material/Box';
import { type ReactNode, useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { useLocation } from 'react-router';
import { OverlayBackdrop } from '../controls/dialogs/Backdrops';
import { LoadingSpinner } from '../controls/progress/LoadingSpinner';
import { appEdition } from '../core/config/edition';
import { overlaySource } from '../core/page/overlay';
import { useOnChange } from '../core/page/useOnChange';
import { useAppSelector } from '../core/store/appStore';
import { keepFocus } from './keepFocus';
import { SideMenuPanel } from './SideMenu';

function ignorePress(event: KeyboardEvent) {
  if (event.key === 'Enter' || (event.key === ' ' && event.target instanceof HTMLButtonElement)) {
    event.preventDefault();
    event.stopPropagation();
  }
}

/** Blocks the whole page while something loads: behind white, or see-through while the screen stays visible. */
function LoadingOverlay() {
  const { pathname } = useLocation();
  const cover = useSyncExternalStore(overlaySource.subscribe, overlaySource.read);
  const isTransparent = useAppSelector((state) => state.ui.transparentLoading) || cover === 'see-through';
  const isLoading = useAppSelector(({ ui, auth, user }) => ui.loading || auth.loading || user.loading);
  const isBlocked = isLoading || isTransparent || cover !== false;

  // A layout effect, to run before the effects of the new screen, which may cover itself.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another path is another screen
  useLayoutEffect(overlaySource.leaveScreen, [pathname]);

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

/** Moves the focus to the top of a new screen, unless something in it, or a dialog, has the focus already. */
function useFocusOnNewScreen() {
  const { pathname } = useLocation();
  const main = useRef<HTMLElement>(null);
  // Another path is another screen.
  useOnChange([pathname], () => {
    if (!document.activeElement?.closest('main, [role="dialog"]')) main.current?.focus({ preventScroll: true });
  });
  return main;
}

/** The frame around every route: the loading overlay, the area in which a screen scrolls, the side menu. */
export function MainLayout({ children }: { children: ReactNode }) {
  const showMenu = useAppSelector((state) => state.ui.settings.showMenu);
  const main = useFocusOnNewScreen();
  useEffect(keepFocus, []);
  return (
    <>
      <LoadingOverlay />
      {/* The menu comes first for the keyboard: one step back from the top of a screen, however long its list is. */}
      {showMenu && <SideMenuPanel />}
      <Box
        ref={main}
        tabIndex={-1}
        aria-label={document.title}
        component="main"
        id="content-main-html-element"
        sx={{
          display: 'flex',
          flexDirection: 'column',
          flexGrow: 1,
          position: 'relative',
          width: '100%',
          minWidth: 0,
          zIndex: 100,
          p: 0,
          overflowY: 'auto',
          height: '100dvh',
          outline: 'none',
          backgroundColor: appEdition === 'CORVIA' ? 'var(--background-color)' : '#fff',
        }}
      >
        {children}
      </Box>
    </>
  );
}

import { useEffect } from 'react';
import { appStore } from '../../core/store/appStore';
import { showBottomMenu } from '../../core/store/uiSlice';

/** Hides the menu while the calling component shows, and brings it back if its screen had one. */
export function useHiddenMenu(): void {
  useEffect(() => {
    if (!appStore.getState().ui.settings.showMenu) return;
    appStore.dispatch(showBottomMenu(false));
    return () => void appStore.dispatch(showBottomMenu(true));
  }, []);
}

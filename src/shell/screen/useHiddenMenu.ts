import { useEffect } from 'react';
import { appStore } from '../../core/store/appStore';
import { showBottomMenu } from '../../core/store/uiSlice';

/** Takes the menu away for as long as the caller shows. Afterwards it is as its screen had it. */
export function useHiddenMenu(): void {
  useEffect(() => {
    if (!appStore.getState().ui.settings.showMenu) return;
    appStore.dispatch(showBottomMenu(false));
    return () => void appStore.dispatch(showBottomMenu(true));
  }, []);
}

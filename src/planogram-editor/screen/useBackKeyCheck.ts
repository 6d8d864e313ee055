import type { RefObject } from 'react';
import { useLocation } from 'react-router';
import { useOnChange } from '../../core/page/useOnChange';
import { backKey } from './backKey';
import type { QuitCheck } from './useQuitCheck';

/**
 * Makes the back key ask about unsaved changes, as the back button does. The browser reports a step only once it is
 * taken: so the event is kept from the router, and the editor's address is pushed again, one step from where the user
 * wanted to be. The router's own blocker would need its data mode, which every page in a frame would have to download
 * too.
 */
export function useBackKeyCheck(quitCheck: RefObject<QuitCheck | null>) {
  const { key } = useLocation();

  // Runs again for each history entry, because each has its own address and state.
  useOnChange([quitCheck, key], () => {
    const editor = { state: window.history.state, address: window.location.href };
    backKey.onStep = (event) => {
      if (!quitCheck.current?.mustAsk()) return;
      event.stopImmediatePropagation();
      window.history.pushState(editor.state, '', editor.address);
      quitCheck.current.checkQuit((mayQuit) => {
        if (mayQuit) window.history.back();
      });
    };
    return () => {
      backKey.onStep = undefined;
    };
  });
}

import { useEffect, useRef, useSyncExternalStore } from 'react';
import { useTranslation } from 'react-i18next';
import { notify } from '../core/page/notify';
import { useConnectionMode } from '../core/server/useConnection';

function subscribe(onChange: () => void) {
  window.addEventListener('online', onChange);
  window.addEventListener('offline', onChange);
  return () => {
    window.removeEventListener('online', onChange);
    window.removeEventListener('offline', onChange);
  };
}

/** Whether the device has a network. */
export const useOnlineStatus = () => useSyncExternalStore(subscribe, () => (navigator.onLine ? 'online' : 'offline'));

/** Says when the network goes and comes back, unless the app works on the device's own database anyway. */
export function useConnectivityNotifications(): void {
  const { t } = useTranslation();
  const mode = useConnectionMode();
  const status = useOnlineStatus();
  const announced = useRef(status);

  useEffect(() => {
    if (status === announced.current || mode === 'offline') return;
    if (status === 'online') notify('success', t('back-connection'));
    else notify('error', t('lost-connection'));
    announced.current = status;
  }, [status, mode, t]);
}

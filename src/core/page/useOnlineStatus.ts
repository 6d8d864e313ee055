import { useSyncExternalStore } from 'react';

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

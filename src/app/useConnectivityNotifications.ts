import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useConnectionMode } from '../core/connection/useConnection';
import { notify } from '../core/page/notify';
import { useOnlineStatus } from '../core/page/useOnlineStatus';

/** Tells the user when the network goes and comes back, unless the app works on the device's own database anyway. */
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

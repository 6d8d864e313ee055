import { useSyncExternalStore } from 'react';
import { toastSource } from '../core/page/notify';
import { ToastMessage } from './ToastMessage';

/** Shows what `notify` tells. It stands outside the routes, so that a toast outlives a change of screen. */
export function Toasts() {
  const toast = useSyncExternalStore(toastSource.subscribe, toastSource.read);
  if (!toast) return null;
  const { id, severity, message } = toast;
  return <ToastMessage key={id} severity={severity} message={message} onClose={() => toastSource.close(toast)} />;
}

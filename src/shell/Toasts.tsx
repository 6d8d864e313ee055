import { useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { toastSource } from '../core/page/notify';
import { ToastMessage } from './ToastMessage';

/**
 * Shows what `notify` tells. It stands outside the routes, so that a toast outlives a change of screen, and outside the
 * app's own element, which screen readers pass over while a dialog is open.
 */
export function Toasts() {
  const toast = useSyncExternalStore(toastSource.subscribe, toastSource.read);
  if (!toast) return null;
  const { id, severity, message } = toast;
  return createPortal(
    <ToastMessage key={id} severity={severity} message={message} onClose={() => toastSource.close(toast)} />,
    document.body,
  );
}

import { Listeners } from '../store/Listeners';

type Severity = 'error' | 'warning' | 'success' | 'info' | 'loading';

export interface Toast {
  /** Tells two toasts of the same words apart. */
  id: number;
  severity: Severity;
  message: string;
}

let shownToast: Toast | null = null;
let lastId = 0;
const listeners = new Listeners();

function show(toast: Toast | null) {
  shownToast = toast;
  listeners.tell();
}

/**
 * Shows a short notice over every screen, in place of the one on display. Callable from anywhere, also from a reducer.
 * Hand over a translated text, or a failure, which shows as its name and message.
 */
export function notify(severity: Severity, message: unknown): void {
  lastId += 1;
  show({ id: lastId, severity, message: String(message) });
}

/** For a notice that is no longer true. */
export const dismissToast = () => show(null);

/** What the shell draws the toast from. */
export const toastSource = {
  read: () => shownToast,
  subscribe: listeners.subscribe,
  /** Takes this toast away, unless a newer one has replaced it. */
  close: (toast: Toast) => {
    if (toast === shownToast) show(null);
  },
};

import { Listeners } from '../store/Listeners';

type Severity = 'error' | 'warning' | 'success' | 'info' | 'loading';

export interface Toast {
  /** Tells two toasts of the same words apart. */
  id: number;
  severity: Severity;
  message: string;
}

let shownToast: Toast | null = null;
let waitingToast: Toast | null = null;
let lastId = 0;
const listeners = new Listeners();

function show(toast: Toast | null) {
  shownToast = toast;
  listeners.tell();
}

/** Takes the notice away, unless a newer one has replaced it. */
function close(toast: Toast | null) {
  if (toast !== shownToast) return;
  const next = waitingToast;
  waitingToast = null;
  show(next);
}

/**
 * Shows a short notice over every screen, in place of the one on display. An error, though, stays for its full time:
 * only another error replaces it, and the newest other notice waits. Callable from anywhere, also from a reducer. Hand
 * over a translated text, or a failure, which shows as its name and message.
 */
export function notify(severity: Severity, message: unknown): void {
  lastId += 1;
  const toast = { id: lastId, severity, message: String(message) };
  if (shownToast?.severity === 'error' && severity !== 'error') waitingToast = toast;
  else show(toast);
}

/** Closes the notice on display, when it is no longer true. */
export const dismissToast = () => close(shownToast);

/** The state from which the shell renders the notice. */
export const toastSource = { read: () => shownToast, subscribe: listeners.subscribe, close };

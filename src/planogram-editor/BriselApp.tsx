import { useAppLifecycle } from './session/useAppLifecycle';
import { useNavigationLog } from './useNavigationLog';

/** Starts the editor, and shows nothing until the start is over. */
export function BriselApp() {
  useNavigationLog();
  useAppLifecycle();
  return null;
}

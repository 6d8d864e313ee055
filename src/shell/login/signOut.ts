import { logoutUser } from '../../core/session/logout';
import { appStore } from '../../core/store/appStore';
import { resetBreadcrumbs } from '../../core/store/historySlice';
import { resetUIafterLogout } from '../../core/store/uiSlice';
import { resetUserAfterLogout } from '../../core/store/userSlice';

/** Ends the session, and leaves nothing of the user in the app. The server is told at once, its answer not awaited. */
export function signOut(): void {
  localStorage.removeItem('customersToSchedule');
  void appStore.dispatch(logoutUser());
  appStore.dispatch(resetBreadcrumbs());
  appStore.dispatch(resetUIafterLogout());
  appStore.dispatch(resetUserAfterLogout());
}

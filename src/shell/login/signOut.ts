import { logoutUser } from '../../core/session/logout';
import { appStore } from '../../core/store/appStore';
import { resetBreadcrumbs } from '../../core/store/historySlice';
import { resetUIafterLogout } from '../../core/store/uiSlice';
import { resetUserAfterLogout } from '../../core/store/userSlice';

/** Signs the user out without awaiting the server. His drafts stay in memory for his next sign-in. */
export function signOut(): void {
  localStorage.removeItem('customersToSchedule');
  void appStore.dispatch(logoutUser());
  appStore.dispatch(resetBreadcrumbs());
  appStore.dispatch(resetUIafterLogout());
  appStore.dispatch(resetUserAfterLogout());
}

import { useEffect } from 'react';
import { useNavigate } from 'react-router';
import { logoutUser } from '../../core/session/logout';
import { useAppDispatch } from '../../core/store/appStore';
import { resetBreadcrumbs } from '../../core/store/historySlice';
import { resetUIafterLogout } from '../../core/store/uiSlice';
import { resetUserAfterLogout } from '../../core/store/userSlice';

/** The address that ends a session, also for the app itself when the server wants no more of it. */
export function LogoutScreen() {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    void dispatch(logoutUser());
    dispatch(resetBreadcrumbs());
    dispatch(resetUIafterLogout());
    dispatch(resetUserAfterLogout());
    void navigate('/');
  }, []);

  return null;
}

import { afterEach, expect, test } from 'vitest';
import { toastSource } from '../page/notify';
import { appStore } from './appStore';
import { authLogout, initialAuthState, setAuthRedirectPath, setTmpCredentials } from './authSlice';
import { loadingFail, loadingStart, resetUIafterLogout } from './uiSlice';

afterEach(() => {
  appStore.dispatch(resetUIafterLogout());
});

test('a logout forgets the waiting credentials and the page that was asked for', () => {
  appStore.dispatch(setTmpCredentials({ username: 'demo', password: 'corvia' }));
  appStore.dispatch(setAuthRedirectPath('/orders'));
  appStore.dispatch(authLogout());
  expect(appStore.getState().auth).toEqual(initialAuthState);
});

test('a screen chooses between the full and the see-through overlay', () => {
  appStore.dispatch(loadingStart(null));
  expect(appStore.getState().ui).toMatchObject({ loading: false, transparentLoading: true });
  appStore.dispatch(loadingStart());
  expect(appStore.getState().ui.loading).toBe(true);
});

test.each([
  ['Photo refusée', 'Photo refusée'],
  [new Error('photo refused'), 'Error: photo refused'],
])('a failure frees the screen and is told: %s', (failure, told) => {
  appStore.dispatch(loadingStart());
  appStore.dispatch(loadingStart(true));
  appStore.dispatch(loadingFail(failure));
  expect(appStore.getState().ui).toMatchObject({ loading: false, transparentLoading: false });
  expect(toastSource.read()).toMatchObject({ severity: 'error', message: told });
});

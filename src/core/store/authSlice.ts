import type { Credentials } from '../session/credentialStore';

interface AuthState {
  /** The bearer token; its presence means signed in. */
  token: string | null;
  userId: string | null;
  error: string | null;
  loading: boolean;
  /** The path that the app opens after the sign-in. */
  authRedirectPath: string;
  /** True from the first sign-in until the logout. */
  hasLoggedIn: boolean;
  /** The credentials for the sign-in after the tablet has installed or activated its database. Held only in memory. */
  tmpCredentials: Credentials | null;
}

export const initialAuthState: AuthState = {
  token: null,
  userId: null,
  error: null,
  loading: false,
  authRedirectPath: '/',
  hasLoggedIn: false,
  tmpCredentials: null,
};

export const authSuccess = (idToken: string) => ({ type: 'AUTH_SUCCESS', idToken }) as const;
export const authLogout = () => ({ type: 'AUTH_LOGOUT' }) as const;
export const setAuthRedirectPath = (path: string) => ({ type: 'SET_AUTH_REDIRECT_PATH', payload: path }) as const;
export const setTmpCredentials = (credentials: Credentials | null) =>
  ({ type: 'SET_TMP_CREDENTIALS', payload: credentials }) as const;

type AuthAction =
  | ReturnType<typeof authSuccess>
  | ReturnType<typeof authLogout>
  | ReturnType<typeof setAuthRedirectPath>
  | ReturnType<typeof setTmpCredentials>;

export function authReducer(state: AuthState = initialAuthState, action: { type: string }): AuthState {
  const known = action as AuthAction;
  switch (known.type) {
    case 'AUTH_SUCCESS':
      return { ...state, token: known.idToken, hasLoggedIn: true, loading: false, error: null };
    case 'AUTH_LOGOUT':
      return initialAuthState;
    case 'SET_AUTH_REDIRECT_PATH':
      return { ...state, authRedirectPath: known.payload };
    case 'SET_TMP_CREDENTIALS':
      return { ...state, tmpCredentials: known.payload };
    default:
      return state;
  }
}

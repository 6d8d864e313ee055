import { RestConnection } from './restConnection';
import type { SessionOptions } from './serverSession';

const EMBEDDED_PATH = '/VaZevurevo';

/** Whether an address means the service inside the native host. Corvia writes that address as a path. */
export const isEmbeddedService = (address?: string) => /^\/?vazevurevo\/?$/i.test(address ?? '');

type UserAuthOptions = Pick<SessionOptions, 'serverUrl' | 'login' | 'accessToken' | 'onUpdateToken'>;

/** The connection of Brisel on its own, which gets its token by user and password. */
export class UserAuthConnexion extends RestConnection {
  constructor({ accessToken, ...options }: UserAuthOptions) {
    const isComplete = Boolean(options.serverUrl && options.login);
    super({ ...options, accessToken: isComplete ? accessToken : undefined });
  }
}

/** The connection of an editor inside a host that owns the token. */
export class DelegateTokenConnection extends RestConnection {
  constructor(serverUrl: string | undefined, accessToken: string | undefined) {
    if (!accessToken) throw new Error('setup of delegate token connexion must provide accessToken');
    super({ serverUrl, accessToken, delegateToken: true });
  }
}

/** The connection to the service inside a native host, which asks for no token. */
export class EmbeddedServiceConnection extends RestConnection {
  constructor() {
    super({ serverUrl: EMBEDDED_PATH, embedded: true });
  }
}

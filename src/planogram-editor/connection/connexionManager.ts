import { hostBridge } from '../../core/connection/hostBridge';
import { logError } from '../../core/server/envelope';
import { briselBuildSettings } from '../launch/buildSettings';
import { getUrlParams } from '../launch/urlParams';
import { appStorage } from './appStorage';
import {
  DelegateTokenConnection,
  EmbeddedServiceConnection,
  isEmbeddedService,
  UserAuthConnexion,
} from './connectionKinds';
import { ConnexionHolder } from './connexionHolder';

function setHostVariable(name: string, value = '') {
  hostBridge?.SetVariable(name, value).catch(logError);
}

type Mode = 'offline' | 'online';

/** The editor's connection to the server, with the settings that choose it. */
export class ConnexionManager extends ConnexionHolder {
  /** Read from the storage only at the start, because another tab may choose another server there. */
  private settings: { mode: Mode; syncUrl?: string; serverUrl?: string } = { mode: 'online' };

  get mode(): Mode {
    return this.settings.mode;
  }

  set mode(mode: Mode) {
    this.settings.mode = mode;
    appStorage.set('connexion-mode', mode);
    this.updateConnexionUrl();
  }

  get syncUrl() {
    return this.settings.syncUrl;
  }

  set syncUrl(url: string | undefined) {
    this.settings.syncUrl = url;
    appStorage.set('sync-url', url);
    setHostVariable('tcp-address', url);
    this.updateConnexionUrl();
  }

  get serverUrl() {
    return this.settings.serverUrl;
  }

  /** Stores another server address. Only for the settings screen. */
  set serverUrl(url: string | undefined) {
    this.settings.serverUrl = url;
    appStorage.set('server-url', url);
    setHostVariable('cloud-address', url);
    this.updateConnexionUrl();
  }

  /**
   * The address that came with a link, unless it was chosen on this device before. The user must see it where he types
   * his password.
   */
  get linkedServer() {
    const isChosen = this.serverUrl === appStorage.get('server-url');
    return getUrlParams().serverUrl && this.withUserAuth && this.mode === 'online' && !isChosen
      ? this.serverUrl
      : undefined;
  }

  get login() {
    return this.connexion.login;
  }

  set login(user: string | undefined) {
    appStorage.set('user', user);
    if (this.withUserAuth) this.connexion.login = user;
  }

  get accessToken() {
    return this.connexion.accessToken;
  }

  set accessToken(token: string | undefined) {
    this.connexion.accessToken = token;
  }

  get withUserAuth() {
    return this.connexion instanceof UserAuthConnexion;
  }

  /** Chooses the connection, once, from the page's parameters and the stored settings. */
  setup() {
    const { serverUrl = briselBuildSettings.defaultServerUrl, accessToken } = getUrlParams();
    this.settings = {
      mode: appStorage.get('connexion-mode') === 'offline' ? 'offline' : 'online',
      syncUrl: appStorage.get('sync-url'),
      // An address from the page's parameters is never stored: a link must not lead later passwords elsewhere.
      serverUrl: serverUrl ?? appStorage.get('server-url'),
    };
    if (isEmbeddedService(serverUrl)) this.connexion = new EmbeddedServiceConnection();
    else if (accessToken !== undefined) this.connexion = new DelegateTokenConnection(serverUrl, accessToken);
    else this.connexion = this.userConnexion();
  }

  /** Whether this page's user has signed out, or another one in, since the browser tab left this page. */
  get isOutdated() {
    const owner = tokenOwner(this.connexion.serverUrl, this.login);
    return this.withUserAuth && this.connected && appStorage.get('access-token-owner') !== owner;
  }

  /** Sets the connection's address from the settings. A connection that belongs to a host keeps its own. */
  updateConnexionUrl() {
    if (this.withUserAuth) this.connexion.serverUrl = this.addressInUse ?? '';
  }

  async connect(user: string, password: string) {
    if (!this.withUserAuth) return console.warn('cannot connect : not a user/password connexion type');
    // Hides the customers opened last by a colleague.
    if (this.login && user !== this.login) appStorage.remove('last-visited');
    appStorage.set('user', user);
    await this.connexion.connect(user, password);
  }

  async disconnect() {
    if (!this.withUserAuth) return console.warn('cannot disconnect : not a user/password connexion type');
    await this.connexion.disconnect();
  }

  private get addressInUse() {
    return this.mode === 'offline' ? this.syncUrl : this.serverUrl;
  }

  private userConnexion() {
    if (briselBuildSettings.defaultUser) appStorage.set('user', briselBuildSettings.defaultUser);
    const serverUrl = this.addressInUse;
    const login = appStorage.get('user');
    if (appStorage.get('access-token-owner') !== tokenOwner(serverUrl, login))
      appStorage.set('access-token', undefined);
    const connexion: UserAuthConnexion = new UserAuthConnexion({
      serverUrl,
      login,
      accessToken: appStorage.get('access-token'),
      onUpdateToken: (token) => {
        if (token && !(connexion.serverUrl && connexion.login)) {
          throw new Error('cannot set access token : serverUrl and user must be present');
        }
        appStorage.set('access-token', token);
        appStorage.set('access-token-owner', token && tokenOwner(connexion.serverUrl, connexion.login));
      },
    });
    return connexion;
  }
}

const tokenOwner = (address?: string, user?: string) => JSON.stringify([address, user]);

export const connexionManager = new ConnexionManager();

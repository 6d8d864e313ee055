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

/** The editor's one way to the server, with the settings that choose it. */
export class ConnexionManager extends ConnexionHolder {
  /** The address that this page was opened with. It is never stored: a link must not lead later passwords elsewhere. */
  private launchUrl?: string;

  get mode(): 'offline' | 'online' {
    return appStorage.get('connexion-mode') === 'offline' ? 'offline' : 'online';
  }

  set mode(mode: 'offline' | 'online') {
    appStorage.set('connexion-mode', mode);
    this.updateConnexionUrl();
  }

  get syncUrl() {
    return appStorage.get('sync-url');
  }

  set syncUrl(url: string | undefined) {
    appStorage.set('sync-url', url);
    setHostVariable('tcp-address', url);
    this.updateConnexionUrl();
  }

  get serverUrl() {
    return this.launchUrl ?? appStorage.get('server-url');
  }

  /** For the settings screen alone. */
  set serverUrl(url: string | undefined) {
    this.launchUrl = undefined;
    appStorage.set('server-url', url);
    setHostVariable('cloud-address', url);
    this.updateConnexionUrl();
  }

  get login() {
    return appStorage.get('user');
  }

  set login(user: string | undefined) {
    appStorage.set('user', user);
    if (this.withUserAuth) this.connexion.login = user;
  }

  get accessToken() {
    return appStorage.get('access-token');
  }

  set accessToken(token: string | undefined) {
    if (token && !(this.addressInUse && this.login)) {
      throw new Error('cannot set access token : serverUrl and user must be present');
    }
    appStorage.set('access-token', token);
    appStorage.set('access-token-owner', token && this.tokenOwner);
  }

  get withUserAuth() {
    return this.connexion instanceof UserAuthConnexion;
  }

  /** Chooses the connection, once, from what the page was opened with and what was kept. */
  setup() {
    const { serverUrl, accessToken } = getUrlParams();
    this.launchUrl = serverUrl ?? briselBuildSettings.defaultServerUrl;
    if (isEmbeddedService(this.launchUrl)) this.connexion = new EmbeddedServiceConnection();
    else if (accessToken !== undefined) this.connexion = new DelegateTokenConnection(this.launchUrl, accessToken);
    else this.connexion = this.userConnexion();
  }

  /** The connection follows the settings; one that belongs to a host stays as it is. */
  updateConnexionUrl() {
    if (this.withUserAuth) this.connexion.serverUrl = this.addressInUse ?? '';
  }

  async connect(user: string, password: string) {
    if (!this.withUserAuth) return console.warn('cannot connect : not a user/password connexion type');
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

  private get tokenOwner() {
    return JSON.stringify([this.addressInUse, this.login]);
  }

  private userConnexion() {
    if (briselBuildSettings.defaultUser) appStorage.set('user', briselBuildSettings.defaultUser);
    const isOwnToken = appStorage.get('access-token-owner') === this.tokenOwner;
    if (!isOwnToken) this.accessToken = undefined;
    return new UserAuthConnexion({
      serverUrl: this.addressInUse,
      login: this.login,
      accessToken: this.accessToken,
      onUpdateToken: (token) => {
        this.accessToken = token;
      },
    });
  }
}

export const connexionManager = new ConnexionManager();

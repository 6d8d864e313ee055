import type { Method, RequestOptions } from './httpClient';
import type { RestConnection } from './restConnection';

/** Holds the connection in use and passes every request on to it. */
export class ConnexionHolder {
  private current?: RestConnection;

  get connexion(): RestConnection {
    if (!this.current) throw new Error('connexion not initialized');
    return this.current;
  }

  set connexion(connexion: RestConnection) {
    this.current = connexion;
  }

  get connected() {
    return this.connexion.connected;
  }

  get embedded() {
    return this.connexion.embedded;
  }

  get json() {
    return this.connexion.json;
  }

  get xml() {
    return this.connexion.xml;
  }

  imgUrl(path: string): string;
  imgUrl(path: string | undefined): string | undefined;
  imgUrl(path: string | undefined) {
    return this.connexion.imgUrl(path);
  }

  call(method: Method, path: string, body?: unknown, options?: RequestOptions) {
    return this.connexion.call(method, path, body, options);
  }

  get(path: string, options?: RequestOptions) {
    return this.connexion.get(path, options);
  }

  post(path: string, body?: unknown, options?: RequestOptions) {
    return this.connexion.post(path, body, options);
  }
}

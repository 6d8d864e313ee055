import { failureStatus } from '../../core/server/failureKinds';
import { isPlainObject } from '../../core/values/objects';
import { connexionManager } from '../connection/connexionManager';
import { briselDeepMerge } from '../deepMerge';
import { appConfig } from '../launch/editorConfig';
import { ResourceFormatError } from './recordReaders';

/** What this server sets otherwise; most set nothing. */
async function fetchServerConfig(): Promise<object> {
  try {
    const { data } = await connexionManager.json.get('/OTParam.BRS.json', { ignoreErrorNotify: [404] });
    if (!isPlainObject(data)) throw new ResourceFormatError('OTParam.BRS.json : object expected');
    return data;
  } catch (error) {
    if (failureStatus(error) === 404) return {};
    throw error;
  }
}

/** Changes the configuration in place, since everybody reads the one object. */
export async function loadServerConfig() {
  Object.assign(appConfig, briselDeepMerge(appConfig, await fetchServerConfig()));
}

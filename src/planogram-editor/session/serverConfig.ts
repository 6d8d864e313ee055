import { logError } from '../../core/server/envelope';
import { failureStatus } from '../../core/server/failureKinds';
import { untilAnswered } from '../../core/server/untilAnswered';
import { isPlainObject } from '../../core/values/objects';
import { connexionManager } from '../connection/connexionManager';
import { briselDeepMerge } from '../deepMerge';
import { appConfig } from '../launch/editorConfig';
import { reloadAppLanguage } from '../texts/loadLanguage';
import { ResourceFormatError } from './recordReaders';

const builtIn = { ...appConfig };

/** Set while the settings of the server in use are known. */
let isInForce = false;

/** Reads the settings that this server replaces; most servers replace none. */
async function fetchServerConfig(): Promise<object> {
  try {
    const { data } = await untilAnswered(() =>
      connexionManager.json.get('/OTParam.BRS.json', { ignoreErrorNotify: 'all' }),
    );
    if (!isPlainObject(data)) throw new ResourceFormatError('OTParam.BRS.json : object expected');
    return data;
  } catch (error) {
    if (failureStatus(error) === 404) return {};
    throw error;
  }
}

/** Merges the server's settings into the object that all code reads, and drops those of the former server. */
export async function loadServerConfig() {
  isInForce = false;
  Object.assign(appConfig, briselDeepMerge(builtIn, await fetchServerConfig()));
  isInForce = true;
}

/**
 * Reads the server's settings again if that has failed: without them a planogram would be validated with another
 * status.
 */
export async function ensureServerConfig() {
  if (isInForce) return;
  await loadServerConfig();
  // A failure is only logged: the built-in texts stand in for the server's own.
  await reloadAppLanguage().catch(logError);
}

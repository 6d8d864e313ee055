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

/** What this server sets otherwise; most set nothing. */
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

/** Changes the configuration in place, since everybody reads the one object. What the former server had set ends. */
export async function loadServerConfig() {
  isInForce = false;
  Object.assign(appConfig, briselDeepMerge(builtIn, await fetchServerConfig()));
  isInForce = true;
}

/** Reads the installation's settings if that has failed: without them a planogram would be validated as something else. */
export async function ensureServerConfig() {
  if (isInForce) return;
  await loadServerConfig();
  // Without the installation's own texts the built-in ones do.
  await reloadAppLanguage().catch(logError);
}

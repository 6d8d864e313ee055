import { type AppConfig, defaultAppConfig } from './defaultAppConfig';
import { lastingAnswer } from './lastingAnswer';

/** The changes that one installation makes: any sections, with any of their keys, even keys that the defaults lack. */
export type ConfigOverride = { [Section in keyof AppConfig]?: Partial<AppConfig[Section]> };

let customerConfig: ConfigOverride | undefined;
let appConfig = defaultAppConfig;

/** The configuration in force. Screens read it from the store, where `loadUserContext` puts it. */
export const getAppConfig = () => appConfig;

/** Only the installation's own file, without the defaults: tells whether the file itself sets a value. */
export const getCustomerConfig = () => customerConfig;

export function setCustomerConfig(override?: ConfigOverride) {
  customerConfig = override;
  appConfig = override ? mergeConfig(defaultAppConfig, override) : defaultAppConfig;
}

/** Lays the override's keys over each section. It goes no deeper: a key that holds a map is replaced whole. */
export function mergeConfig(defaults: AppConfig, override: ConfigOverride): AppConfig {
  const sections = Object.entries(defaults).map(([name, section]) => {
    const changes = override[name as keyof AppConfig];
    return [name, changes ? { ...section, ...changes } : section];
  });
  return Object.fromEntries(sections);
}

/** Reads the installation's file: undefined when there is none, the last known one when it fails. Never rejects. */
export const fetchCustomerConfig = (): Promise<ConfigOverride | undefined> =>
  lastingAnswer('OTParam.corvia.json', ({ data }) => {
    // The HTTP layer hands on as text what it cannot read as JSON.
    if (typeof data === 'string') throw new Error('OTParam.corvia.json holds no valid JSON');
    return data ?? undefined;
  });

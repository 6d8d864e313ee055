import { type AppConfig, defaultAppConfig } from './defaultAppConfig';
import { lastingAnswer } from './lastingAnswer';

/** What one installation changes: any sections, with any of their keys. Keys that the defaults lack come along. */
export type ConfigOverride = { [Section in keyof AppConfig]?: Partial<AppConfig[Section]> };

let customerConfig: ConfigOverride | undefined;
let appConfig = defaultAppConfig;

/** The configuration in force. Screens read it from the store, where the user's context puts it. */
export const getAppConfig = () => appConfig;

/** The installation's own file alone, for who must know whether the file itself says something. */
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

/** The installation's file; nothing when there is none, and the last one while it cannot be read. Never rejects. */
export const fetchCustomerConfig = (): Promise<ConfigOverride | undefined> =>
  lastingAnswer('OTParam.corvia.json', ({ data }) => {
    // The HTTP layer hands on as text what it cannot read as JSON.
    if (typeof data === 'string') throw new Error('OTParam.corvia.json holds no valid JSON');
    return data ?? undefined;
  });

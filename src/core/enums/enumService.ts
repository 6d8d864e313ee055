import { getCustomerConfig } from '../config/appConfig';
import { internalApiClient } from '../server/apiClient';
import { childrenByRel } from '../server/envelope';
import { failureStatus } from '../server/failureKinds';
import { buildQueryString } from '../server/urls';
import { appStore } from '../store/appStore';
import { CachedLoader } from './cachedLoader';
import { EnumList } from './enumList';

/** A value of an enumeration that the server defines. */
interface EnumEntryRecord {
  '@rel': 'enum';
  id: string | number;
  name: string;
  forDisplayOnly?: boolean;
  default?: boolean;
}

/** Two enumerations have another name in the configuration than on the server. */
function enumConfigName(name: string): string {
  if (name === 'OrderFormStatus') return 'OrderStatus';
  if (name === 'ApptpName') return 'TaskType';
  return name;
}

/** The configuration's table of that name; empty when it has none. */
function configEnum(configName: string): EnumList {
  const table = appStore.getState().user.config.enums[configName] ?? {};
  return new EnumList(Object.entries(table).map(([value, text]) => ({ value, text })));
}

async function fetchEnum(name: string): Promise<EnumList> {
  const { data } = await internalApiClient.apiGet(`enum${buildQueryString({ name })}`);
  const records = childrenByRel<EnumEntryRecord>(data?.resource, 'enum');
  return new EnumList(
    records.map((record) => ({
      value: String(record.id),
      text: record.name,
      forDisplayOnly: record.forDisplayOnly,
      default: record.default,
    })),
  );
}

/**
 * Reads enumerations from the installation's file, or from the server when the file lacks them. The built-in tables
 * apply only when the server has none (404), not after a failure: its numbers may mean something else.
 */
class EnumService extends CachedLoader<EnumList> {
  protected async queryFn(name: string): Promise<EnumList> {
    const configName = enumConfigName(name);
    const ownTable = getCustomerConfig()?.enums?.[configName] ?? {};
    if (Object.keys(ownTable).length > 0) return configEnum(configName);
    try {
      return await fetchEnum(name);
    } catch (error) {
      if (failureStatus(error) !== 404) throw error;
      console.warn(`OTEnum: the server gives no "${name}", the stored configuration table is used`);
      return configEnum(configName);
    }
  }
}

export const enumService = new EnumService();

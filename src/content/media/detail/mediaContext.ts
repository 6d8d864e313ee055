import type { AppConfig } from '../../../core/config/defaultAppConfig';
import { pathPart } from '../../../core/server/urls';
import type { MediaRecord } from '../mediaRecord';

/**
 * The path to the screen of the record that a picture is attached to; undefined for a kind of record that has no
 * screen, or whose module is off.
 */
export function mediaContextPath(media: MediaRecord, cmrUid: number | string | undefined, config: AppConfig) {
  const uid = pathPart(media['doc-assoc-uid'] ?? '');
  const id = `${pathPart(media['doc-assoc-dtb-id'] ?? '')},${uid}`;
  const customer = `/customer/${pathPart(cmrUid ?? '')}`;
  const paths: Record<string, string | false> = {
    CUSTOMER: `/customer/${uid}`,
    CALL_DATA: `/customer-interaction/${id}`,
    COLLECTION: config.collection.showModule && `/collection-4p/${id}`,
    LITIGATION: config.litigation.showModule && `${customer}/litigation/${id}`,
    MKO_CONTRACT: config['marketing-operation'].showModule && `${customer}/marketing-operation/${id}`,
  };
  return paths[media['doc-assoc-table']?.toUpperCase() ?? ''] || undefined;
}

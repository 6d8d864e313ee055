import { isAxiosError } from 'axios';
import { internalApiClient } from '../../core/server/apiClient';

/** Where the installation's inbox service is; without addresses it is the vendor's own. */
export interface NotificationConfig {
  applicationIdentifier: string;
  backendUrl?: string;
  socketUrl?: string;
}

/** Reads where the inbox service is. Null when there is none, or the file cannot be read: nobody is told. */
export async function fetchNotificationConfig(): Promise<NotificationConfig | null> {
  const answer = await internalApiClient.apiGet('config/myconfig/resource/OTParam.Novu.json', true);
  return !isAxiosError(answer) && answer.data?.applicationIdentifier ? answer.data : null;
}

import { apiClient } from '../server/apiClient';
import { failureStatus } from '../server/failureKinds';
import { httpClient } from '../server/httpClient';

/** The file at a whole address. A token that has ended is renewed; every other failure is the caller's to tell. */
export async function fetchFile(url: string): Promise<Blob> {
  try {
    return (await httpClient.get<Blob>(url, { responseType: 'blob' })).data;
  } catch (failure) {
    if (failureStatus(failure) !== 401) throw failure;
    return (await apiClient.manageErrors(failure)).data;
  }
}

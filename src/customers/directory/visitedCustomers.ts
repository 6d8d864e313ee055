import { fetchCustomersByCodeList } from '../../core/customers/customers';
import { readVisitedCodes, withVisitedCode } from '../../core/customers/visitedCodes';
import { emptyList, type ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import { rememberOnDevice } from '../../core/store/rememberOnDevice';

// The planogram editor reads and writes both too.
const CODES = 'last-visited';
const MODE = 'lastVisitedLocal';

/** Codes of the customers last opened on this device, newest first. */
export const visitedCodes = (): string[] => readVisitedCodes(localStorage.getItem(CODES));

/** Puts a customer first among those last opened, and forgets the oldest beyond `most`. */
export function rememberVisited(code: string | undefined, most?: number): void {
  if (code) rememberOnDevice(CODES, withVisitedCode(localStorage.getItem(CODES), code, most));
}

/** The customers last opened, in the server's order. Without any, nothing is asked. */
export async function fetchVisitedCustomers(): Promise<ListResult<CustomerRecord>> {
  const codes = visitedCodes();
  return codes.length > 0 ? fetchCustomersByCodeList(codes) : emptyList;
}

/** Whether the customers screen was left while it showed the last opened customers. */
export const wasShowingVisited = () => localStorage.getItem(MODE) !== null;

export function storeShowingVisited(isShowing: boolean): void {
  if (isShowing) rememberOnDevice(MODE, 'true');
  else localStorage.removeItem(MODE);
}

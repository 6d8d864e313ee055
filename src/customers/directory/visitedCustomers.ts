import { fetchCustomersByCodeList } from '../../core/customers/customers';
import { readVisitedCodes, withVisitedCode } from '../../core/customers/visitedCodes';
import { emptyList, type ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import { rememberOnDevice } from '../../core/store/rememberOnDevice';

// Storage keys that the planogram editor reads and writes too.
const CODES = 'last-visited';
const MODE = 'lastVisitedLocal';

/** The codes of the customers opened last on this device, newest first. */
export const visitedCodes = (): string[] => readVisitedCodes(localStorage.getItem(CODES));

/** Puts a customer first among those opened last, and drops the oldest beyond `most`. */
export function rememberVisited(code: string | undefined, most?: number): void {
  if (code) rememberOnDevice(CODES, withVisitedCode(localStorage.getItem(CODES), code, most));
}

/** Reads the customers opened last, in the server's order. Sends no request when there are none. */
export async function fetchVisitedCustomers(): Promise<ListResult<CustomerRecord>> {
  const codes = visitedCodes();
  return codes.length > 0 ? fetchCustomersByCodeList(codes) : emptyList;
}

/** Whether the customers screen showed the customers opened last when the user left it. */
export const wasShowingVisited = () => localStorage.getItem(MODE) !== null;

export function storeShowingVisited(isShowing: boolean): void {
  if (isShowing) rememberOnDevice(MODE, 'true');
  else localStorage.removeItem(MODE);
}

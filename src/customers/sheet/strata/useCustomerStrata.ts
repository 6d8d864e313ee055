import { runWithOverlay } from '../../../core/page/overlay';
import { useRead } from '../../../core/reading/useRead';
import { useSelectedShelfUid } from '../../../core/store/selectedShelf';
import { type CustomerCategoryRecord, fetchCustomerCategories, groupCategoriesByFamily } from './strataRequests';

/** A customer's strata on the selected shelf. */
export function useCustomerStrata(cmrUid: number | string) {
  const slfUid = useSelectedShelfUid();
  const ask = async () => groupCategoriesByFamily(await fetchCustomerCategories(cmrUid, slfUid));
  const read = useRead(`${cmrUid} ${slfUid}`, ask);
  return {
    read,
    /** What the server took of one family: the next change starts from it, also when no read comes between. */
    keep: (family: string, strata: CustomerCategoryRecord[]) =>
      read.changeAnswer((old) => new Map(old).set(family, strata)),
    /** Reads them again after a change; when that fails, the former ones stay. */
    refresh: () => runWithOverlay(async () => read.setAnswer(await ask()), true),
  };
}

import { runWithOverlay } from '../../../core/page/overlay';
import { useOnChange } from '../../../core/page/useOnChange';
import { useReading } from '../../../core/reading/useRead';
import { useSelectedShelfUid } from '../../../core/store/selectedShelf';
import { fetchCustomerCategories, groupCategoriesByFamily } from './strataRequests';

/** A customer's strata on the selected shelf. */
export function useCustomerStrata(cmrUid: number | string) {
  const slfUid = useSelectedShelfUid();
  const read = async () => groupCategoriesByFamily(await fetchCustomerCategories(cmrUid, slfUid));
  const { answer: strata, failure, load, setAnswer: setStrata } = useReading(read);
  useOnChange([cmrUid, slfUid], () => {
    setStrata(undefined);
    void load();
  });

  return {
    strata,
    failure,
    load,
    /** Reads them again after a change; when that fails, the former ones stay. */
    refresh: () => runWithOverlay(async () => setStrata(await read()), true),
  };
}

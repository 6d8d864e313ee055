import { useCallback, useEffect, useState } from 'react';
import { runWithOverlay } from '../../../core/page/overlay';
import { logError } from '../../../core/server/envelope';
import { useSelectedShelfUid } from '../../../core/store/selectedShelf';
import { fetchCustomerCategories, groupCategoriesByFamily, type Strata } from './strataRequests';

/** A customer's strata on the selected shelf. */
export function useCustomerStrata(cmrUid: number | string) {
  const slfUid = useSelectedShelfUid();
  const [strata, setStrata] = useState<Strata>();
  const [failure, setFailure] = useState<Error>();

  const read = useCallback(
    async () => groupCategoriesByFamily(await fetchCustomerCategories(cmrUid, slfUid)),
    [cmrUid, slfUid],
  );
  const load = useCallback(() => {
    let isWanted = true;
    setStrata(undefined);
    setFailure(undefined);
    read().then(
      (found) => isWanted && setStrata(found),
      (error) => {
        logError(error);
        if (isWanted) setFailure(error);
      },
    );
    return () => {
      isWanted = false;
    };
  }, [read]);
  useEffect(load, [load]);

  return {
    strata,
    failure,
    load,
    /** Reads them again after a change; when that fails, the former ones stay. */
    refresh: () => runWithOverlay(async () => setStrata(await read()), true),
  };
}

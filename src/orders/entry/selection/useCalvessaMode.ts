import { useEffect, useMemo } from 'react';
import { useIsCalvessaClient } from '../../../core/config/clientMode';
import { notify } from '../../../core/page/notify';
import { buildFamilyTree } from '../../../core/products/familyTree';
import { useRead } from '../../../core/reading/useRead';
import { translator } from '../../../core/translator';
import { fetchCalvessaOrderModel, fetchCalvessaTrademarks } from '../../editing/orderRequests';
import type { OrderModelRecord } from '../../orderModels';
import { useEntry, useHeaderField } from '../state/useOrderEntry';

const leavingPause = 500; // milliseconds

/**
 * Reads what the CALVESSA firm offers on a model that is not direct: the model's families in place of a catalogue, and
 * only trademarks that it may deliver to this customer. Reads nothing without a model, as in a read-only order.
 */
export function useCalvessaMode(orfModel: OrderModelRecord | null) {
  const entry = useEntry();
  const noCatalogMode = useIsCalvessaClient() && orfModel !== null && !orfModel.direct;
  const date = useHeaderField('date') ?? '';
  const deliveredUid = useHeaderField('customer-delivered')?.['cmr-uid'];

  const families = useRead(noCatalogMode && orfModel['orfmd-uid'], fetchCalvessaOrderModel);
  const trademarks = useRead(noCatalogMode && deliveredUid, (cmrUid) => fetchCalvessaTrademarks(date, cmrUid));
  const forcedFamilyTree = useMemo(() => families.answer && buildFamilyTree(families.answer), [families.answer]);

  const hasFailed = Boolean(families.failure ?? trademarks.failure);
  useEffect(() => {
    if (!hasFailed) return;
    const timer = setTimeout(() => {
      if (entry.isOver) return;
      entry.navigation.goBack();
      setTimeout(() => notify('error', translator.t('Error-server-loading-order')), leavingPause);
    }, leavingPause);
    return () => clearTimeout(timer);
  }, [hasFailed, entry]);

  return {
    noCatalogMode,
    forcedFamilyTree,
    /** Codes of the trademarks on offer; undefined outside this mode. */
    tmkCodes: noCatalogMode ? (trademarks.answer ?? []).map(({ code }) => code) : undefined,
    isWaiting: families.isLoading || trademarks.isLoading || hasFailed,
  };
}

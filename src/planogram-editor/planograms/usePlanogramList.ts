import { useEffect, useEffectEvent, useState } from 'react';
import { useRead } from '../../core/reading/useRead';
import type { PlanogramRecord } from '../../core/records/planogramDocuments';
import { logError } from '../../core/server/envelope';
import { failureText } from '../../core/server/failureKinds';
import { briselNotify } from '../controls/BriselToast';
import { usePlanogramTypes } from '../controls/usePlanogramTypes';
import type { PlanogramFilter } from '../store/editorState';
import { briselTranslate } from '../texts/briselI18n';
import { deletePlanogram, fetchPlanograms } from './planogramListRequests';

export type PlanogramList = ReturnType<typeof usePlanogramList>;

/** One page of planograms. Their types are part of the load: no row shows without them, and a retry asks for them too. */
export function usePlanogramList(filter: PlanogramFilter, pageNumber = 0) {
  const types = usePlanogramTypes();
  const read = useRead(types.answer && JSON.stringify([filter, pageNumber]), () => fetchPlanograms(filter, pageNumber));
  const [deleted, setDeleted] = useState<{ from: object; id: string }[]>([]);

  const { answer } = read;
  const isDeleted = (planogram: PlanogramRecord) =>
    deleted.some(({ from, id }) => from === answer && id === planogram['id-resource']);
  const left = answer?.resource.filter((planogram) => !isDeleted(planogram)) ?? [];

  // With its last row deleted the page is read again: others may have moved up.
  const isEmptied = answer !== undefined && answer.resource.length > 0 && left.length === 0;
  const readAgain = useEffectEvent(read.retry);
  useEffect(() => {
    if (isEmptied) readAgain();
  }, [isEmptied]);

  /** Tells the user how it went. */
  async function remove(planogram: PlanogramRecord) {
    try {
      await deletePlanogram(planogram);
      briselNotify('success', briselTranslate('PLANOGRAM:plano-deleted'));
      if (answer) setDeleted((before) => [...before, { from: answer, id: planogram['id-resource'] }]);
    } catch (failure) {
      logError(failure);
      briselNotify('error', failureText(failure, { failed: briselTranslate('PLANOGRAM:cant-delete-plano') }));
    }
  }

  return {
    types,
    /** Absent while it is on its way. Its total still counts what was deleted since. */
    page: answer && !isEmptied ? { ...answer, resource: left } : undefined,
    failure: types.failure ?? read.failure,
    retry: types.failure ? types.retry : read.retry,
    remove,
  };
}

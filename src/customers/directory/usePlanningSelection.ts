import { useCallback, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { fetchCustomerRights } from '../../core/customers/customers';
import { notify } from '../../core/page/notify';
import { logError } from '../../core/server/envelope';
import { planningSelection, storePlanningSelection } from './planningSelection';

export type PlanningSelection = ReturnType<typeof usePlanningSelection>;

/**
 * The customers selected for the planning of visits. They stay selected until they are planned or the user signs out.
 */
export function usePlanningSelection() {
  const { t } = useTranslation();
  const [selected, setSelected] = useState(planningSelection);

  // Each change starts from the stored selection: while `toggle` awaits a customer's rights, the user may choose more.
  const { add, remove, clear } = useMemo(() => {
    const change = (next: (stored: string[]) => string[]) => {
      const changed = next(planningSelection());
      storePlanningSelection(changed);
      setSelected(changed);
    };
    return {
      add: (cmrUids: string[]) => change((stored) => [...new Set([...stored, ...cmrUids])]),
      remove: (cmrUids: string[]) => {
        const unwanted = new Set(cmrUids);
        change((stored) => stored.filter((cmrUid) => !unwanted.has(cmrUid)));
      },
      clear: () => change(() => []),
    };
  }, []);

  const toggle = useCallback(
    async (cmrUid: string) => {
      if (planningSelection().includes(cmrUid)) return remove([cmrUid]);
      try {
        const customer = await fetchCustomerRights(cmrUid);
        if (customer?.['@can-call'] === 'true') add([cmrUid]);
        else notify('error', t('no-visit-permission-customer'));
      } catch (failure) {
        logError(failure);
        notify('error', failure);
      }
    },
    [add, remove, t],
  );

  return {
    selected,
    toggle,
    /** Selects or deselects a whole list. Rights are checked when the visits are planned. */
    toggleAll: (cmrUids: string[], isSelected: boolean) => (isSelected ? add(cmrUids) : remove(cmrUids)),
    clear,
  };
}

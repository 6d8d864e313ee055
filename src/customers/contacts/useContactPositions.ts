import { useMemo } from 'react';
import { useIsNorvaneClient } from '../../core/config/clientMode';
import { useClientEnums, useEnum } from '../../core/enums/enumHooks';
import type { ContactRecord } from './contactRecord';

/**
 * The positions that a contact can have at a customer. The Norvane client stores them in another field, with an
 * enumeration of its own.
 */
export function useContactPositions() {
  const isNorvane = useIsNorvaneClient();
  const { getSelectOption, lookupEnum } = useClientEnums();
  const positions = useEnum('CmrshctPosition');

  return useMemo(() => {
    const accessor = isNorvane ? ('job' as const) : ('cmrshctpo-uid' as const);
    const textOfValue = (value: unknown) => {
      if (!isNorvane) return positions?.lookupText(value);
      return value === null || value === undefined ? undefined : lookupEnum('CmrshctJob', String(value));
    };
    const jobs = isNorvane ? getSelectOption('CmrshctJob') : [];
    return {
      isNorvane,
      accessor,
      textOfValue,
      textOf: (contact: ContactRecord) => textOfValue(contact[accessor]),
      /** The positions that can be chosen. */
      options: isNorvane ? jobs : (positions?.selectOptions() ?? []),
      /** All positions, with those that only old records hold. */
      allOptions: isNorvane ? jobs : (positions?.selectOptions(undefined, true) ?? []),
    };
  }, [isNorvane, positions, getSelectOption, lookupEnum]);
}

export type ContactPositions = ReturnType<typeof useContactPositions>;

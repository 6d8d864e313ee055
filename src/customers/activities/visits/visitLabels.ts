import { useMemo } from 'react';
import { useIsNorvaneClient } from '../../../core/config/clientMode';
import { useClientEnums, useEnum } from '../../../core/enums/enumHooks';
import type { EnumOption } from '../../../core/enums/enumList';

interface AgendaEnum {
  /** The values that the user may choose, sorted by text; undefined until the enumeration has been read. */
  options?: EnumOption[];
  /** The text of a value, or an empty one. */
  labelOf: (value: string | number | null | undefined) => string;
}

/**
 * Reads the visit types, visit statuses or task types. The Norvane client has enumerations of its own, with other
 * values.
 */
export function useAgendaEnum(name: 'CllType' | 'CllStatus' | 'ApptpName'): AgendaEnum {
  const isNorvane = useIsNorvaneClient();
  const client = useClientEnums();
  const general = useEnum(isNorvane ? '' : name);
  return useMemo(
    () =>
      isNorvane
        ? {
            options: client.getSelectOptionSorted(name),
            labelOf: (value) => client.lookupEnum(name, value ?? '') ?? '',
          }
        : { options: general?.selectOptions('Asc'), labelOf: (value) => general?.lookupText(value) ?? '' },
    [isNorvane, client, general, name],
  );
}

/** The option that is chosen at first in a new visit. */
export const defaultOption = (options: EnumOption[] = []) => options.find((option) => option.default) ?? options[0];

/** The text of a visit's type, such as "Face à Face"; empty for a task, which has no such type. */
export const useVisitTypeLabel = (visit?: { '@rel'?: string; 'cll-type'?: string | number }) =>
  useAgendaEnum('CllType').labelOf(visit?.['cll-type']);

/** The text of a visit's status, such as "Prévu". */
export const useVisitStatusLabel = (visit?: { 'cll-status'?: string | number }) =>
  useAgendaEnum('CllStatus').labelOf(visit?.['cll-status']);

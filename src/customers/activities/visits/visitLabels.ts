import { useMemo } from 'react';
import { useIsNorvaneClient } from '../../../core/config/clientMode';
import { useClientEnums, useEnum } from '../../../core/enums/enumHooks';
import type { EnumOption } from '../../../core/enums/enumList';

interface AgendaEnum {
  /** What the user may choose, sorted by label; nothing until the enumeration has arrived. */
  options?: EnumOption[];
  /** Empty for a value without a text. */
  labelOf: (value: string | number | null | undefined) => string;
}

/** Visit types, visit statuses or task types. The Norvane client has tables of its own, with other values. */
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

/** The type that a new visit starts with. */
export const defaultOption = (options: EnumOption[] = []) => options.find((option) => option.default) ?? options[0];

/** "Face à Face"; empty for a task, which has no such type. */
export const useVisitTypeLabel = (visit?: { '@rel'?: string; 'cll-type'?: string | number }) =>
  useAgendaEnum('CllType').labelOf(visit?.['cll-type']);

/** "Prévu" */
export const useVisitStatusLabel = (visit?: { 'cll-status'?: string | number }) =>
  useAgendaEnum('CllStatus').labelOf(visit?.['cll-status']);

import { useMemo } from 'react';
import { useRead } from '../reading/useRead';
import { useAppSelector } from '../store/appStore';
import { enumToOptions } from '../values/options';
import { type EnumColors, enumColors } from './enumColors';
import type { EnumList, EnumOption } from './enumList';
import { enumService } from './enumService';

/** The enumeration, once loaded. It is then there at the first render, so that new cards do not render twice. */
export function useEnum(name: string): EnumList | undefined {
  const arrived = useMemo(() => enumService.arrived(name), [name]);
  return useRead(!arrived && name, (wanted) => enumService.get(wanted)).answer ?? arrived;
}

export function useEnumText(name: string, value: unknown): string | undefined {
  return useEnum(name)?.lookupText(value);
}

/** The options that the user may choose from; undefined until the enumeration has arrived. */
export function useEnumOptions(name: string, sort?: 'Asc' | 'Desc'): EnumOption[] | undefined {
  const list = useEnum(name);
  return useMemo(() => list?.selectOptions(sort), [list, sort]);
}

function useEnumColors(name: string): EnumColors | undefined {
  return useMemo(() => enumColors(name), [name]);
}

export function useEnumColor(name: string, value: unknown): string | undefined {
  return useEnumColors(name)?.lookupColor(value);
}

/** Looks up labels in the configuration's tables: at once, and without the server. */
export function useConfigEnums() {
  const enums = useAppSelector((state) => state.user.config.enums);
  return useMemo(() => {
    const getSelectOptionStd = (name: string, sorted = false) => enumToOptions(enums[name] ?? {}, sorted);
    return {
      getSelectOptionStd,
      getSelectOptionSortedStd: (name: string) => getSelectOptionStd(name, true),
      lookupEnumStd: (name: string, value: string | number) => enums[name]?.[value] ?? '',
    };
  }, [enums]);
}

/** Looks up labels in the tables of the Norvane client's market; other clients have none. */
export function useClientEnums() {
  const enums = useAppSelector((state) => state.norvane.enums);
  return useMemo(() => {
    const getSelectOption = (name: string, sorted = false) => {
      const options = (enums[name] ?? []).map(({ value, text }) => ({ value, label: text }));
      return sorted ? options.sort((a, b) => (a.label < b.label ? -1 : Number(a.label > b.label))) : options;
    };
    return {
      getSelectOption,
      getSelectOptionSorted: (name: string) => getSelectOption(name, true),
      lookupEnum: (name: string, value: string | number) =>
        enums[name]?.find((entry) => entry.value === String(value))?.text,
    };
  }, [enums]);
}

import { useMemo } from 'react';
import { appConfig } from '../launch/editorConfig';
import { ProgrammingError } from '../programmingError';
import { BriselEnumList } from './enumList';

/** A list of values and texts from the configuration, for chips and selects. */
export function useConfigEnum(name: 'PlanogramStatus') {
  if (name !== 'PlanogramStatus') throw new ProgrammingError("Didn't expect to get here");
  // Read at each render, because the server's settings may have replaced the list.
  const entries = appConfig.enum[name];
  return useMemo(
    // Converts the values to numbers, because a settings file may write them as texts.
    () => new BriselEnumList(entries.map((entry) => ({ ...entry, Value: Number.parseInt(String(entry.Value), 10) }))),
    [entries],
  );
}

import { useMemo } from 'react';
import { appConfig } from '../launch/editorConfig';
import { ProgrammingError } from '../programmingError';
import { BriselEnumList } from './enumList';

/** A list of values that the configuration holds, ready for chips and selects. */
export function useConfigEnum(name: 'PlanogramStatus') {
  if (name !== 'PlanogramStatus') throw new ProgrammingError("Didn't expect to get here");
  // The server's settings may have replaced the list.
  const entries = appConfig.enum[name];
  return useMemo(
    // A settings file may write the values as texts.
    () => new BriselEnumList(entries.map((entry) => ({ ...entry, Value: Number.parseInt(String(entry.Value), 10) }))),
    [entries],
  );
}

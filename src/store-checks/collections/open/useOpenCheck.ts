import { createContext, useContext, useMemo, useSyncExternalStore } from 'react';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import type { MediaPage } from '../../../content/media/mediaRequests';
import type { Reading } from '../../../core/reading/useRead';
import { dependsOnPresence, type LineFilter, matchingLines } from '../lines/lineFilters';
import type { CheckState, OpenCheck } from './OpenCheck';

export const OpenCheckContext = createContext<OpenCheck | undefined>(undefined);

/** Its pictures are a list like any other, which other screens change. */
export const CheckPicturesContext = createContext<Reading<MediaPage> | undefined>(undefined);

const none: MediaRecord[] = [];

/** None until they have been read. */
export const useCheckPictures = () => useContext(CheckPicturesContext)?.answer?.resource ?? none;

export function useOpenCheck(): OpenCheck {
  const check = useContext(OpenCheckContext);
  if (!check) throw new Error('No store check is open here');
  return check;
}

/** Draws again only when what `select` gives is another thing: pick one member, and build nothing in it. */
export function useCheckState<T>(select: (state: CheckState) => T): T {
  const check = useOpenCheck();
  return useSyncExternalStore(check.subscribe, () => select(check.state));
}

export const useLineAt = (index: number) => useCheckState(({ lines }) => lines?.[index]);

/** Which lines a filter leaves. Their measures may be old: a row takes its own by `useLineAt`. */
export function useMatchingLines(filter: LineFilter) {
  const { flags, productCodes, search } = filter;
  const lines = useCheckState((state) => (dependsOnPresence(filter) ? state.presences : state.roster));
  return useMemo(() => matchingLines(lines, { flags, productCodes, search }), [lines, flags, productCodes, search]);
}

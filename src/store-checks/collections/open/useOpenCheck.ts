import { createContext, useContext, useMemo, useSyncExternalStore } from 'react';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import type { MediaPage } from '../../../content/media/mediaRequests';
import type { Reading } from '../../../core/reading/useRead';
import type { CollectionProductRecord } from '../collectionRecords';
import { dependsOnPresence, type LineFilter, matchingLines, type ShownLine } from '../lines/lineFilters';
import type { CheckState } from './checkState';
import type { OpenCheck } from './OpenCheck';

export const OpenCheckContext = createContext<OpenCheck | undefined>(undefined);

/** The pictures of the open check. They are a list apart from it, because other screens change them too. */
export const CheckPicturesContext = createContext<Reading<MediaPage> | undefined>(undefined);

const none: MediaRecord[] = [];

/** The pictures of the open check; none until they have been read. */
export const useCheckPictures = () => useContext(CheckPicturesContext)?.answer?.resource ?? none;

export function useOpenCheck(): OpenCheck {
  const check = useContext(OpenCheckContext);
  if (!check) throw new Error('No store check is open here');
  return check;
}

/**
 * Reads the state of the open check. Re-renders only when `select` returns another value: return one member, never a
 * new object.
 */
export function useCheckState<T>(select: (state: CheckState) => T): T {
  const check = useOpenCheck();
  return useSyncExternalStore(check.subscribe, () => select(check.state));
}

export const useLineAt = (index: number) => useCheckState(({ lines }) => lines?.[index]);

export const useShownLine = ({ product, index }: ShownLine): CollectionProductRecord => useLineAt(index) ?? product;

/** The products that a filter lets through. Each row reads its recorded values by itself, with `useShownLine`. */
export function useMatchingLines({ flags, productCodes, search }: LineFilter) {
  const lines = useCheckState((state) => (dependsOnPresence({ flags }) ? state.presences : state.products));
  return useMemo(
    () => matchingLines(lines ?? [], { flags, productCodes, search }),
    [lines, flags, productCodes, search],
  );
}

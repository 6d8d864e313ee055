import { createContext, useContext, useMemo, useSyncExternalStore } from 'react';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import type { MediaPage } from '../../../content/media/mediaRequests';
import type { Reading } from '../../../core/reading/useRead';
import type { CollectionProductRecord } from '../collectionRecords';
import { dependsOnPresence, type LineFilter, matchingLines, type ShownLine } from '../lines/lineFilters';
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

export const useShownLine = ({ product, index }: ShownLine): CollectionProductRecord => useLineAt(index) ?? product;

/** The products that a filter leaves. A row takes what is recorded of its own by `useShownLine`. */
export function useMatchingLines({ flags, productCodes, search }: LineFilter) {
  const lines = useCheckState((state) => (dependsOnPresence({ flags }) ? state.presences : state.products));
  return useMemo(
    () => matchingLines(lines ?? [], { flags, productCodes, search }),
    [lines, flags, productCodes, search],
  );
}

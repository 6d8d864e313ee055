import { logError } from '../../../core/server/envelope';
import { singleFlight } from '../../../core/server/singleFlight';
import { useAnswer } from '../../../core/server/useAnswer';
import { appStore } from '../../../core/store/appStore';
import type { MediaCategoryRecord } from './mediaCategories';
import { fetchMediaHierarchy } from './themeRequests';

/** A sheet holds a grid, a gallery and a control, which all ask when it opens. */
const together = singleFlight<MediaCategoryRecord[]>();

async function readThemes(): Promise<MediaCategoryRecord[]> {
  try {
    return await fetchMediaHierarchy();
  } catch (failure) {
    logError(failure);
    const configured = appStore.getState().user.config.media['doc-class'] ?? [];
    return configured.map((theme) => ({ ...theme, color: null, 'dtb-up-id': null, 'dccla-up-uid': null }));
  }
}

/** For who must tell "none" from "not here yet". */
export const useArrivedMediaCategories = () => useAnswer('themes', () => together(readThemes));

const none: MediaCategoryRecord[] = [];

/** The server's themes, or the configuration's when it cannot tell; empty until then. */
export const useMediaCategories = () => useArrivedMediaCategories() ?? none;

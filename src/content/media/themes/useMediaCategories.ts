import { serverUrls } from '../../../core/connection/serverUrls';
import { useRead } from '../../../core/reading/useRead';
import { logError } from '../../../core/server/envelope';
import { singleFlight } from '../../../core/server/singleFlight';
import { appStore } from '../../../core/store/appStore';
import type { MediaCategoryRecord } from './mediaCategories';
import { fetchMediaHierarchy } from './themeRequests';

/** A sheet holds a grid, a gallery and a control, which all ask when it opens. */
const together = singleFlight<MediaCategoryRecord[]>();

/** By server. Shown while it is asked again, so that tiles do not grow by a line after each step back. */
const lastAnswers = new Map<string, MediaCategoryRecord[]>();

async function readThemes(): Promise<MediaCategoryRecord[]> {
  try {
    const server = serverUrls.baseUrl();
    const themes = await fetchMediaHierarchy();
    lastAnswers.set(server, themes);
    return themes;
  } catch (failure) {
    logError(failure);
    const configured = appStore.getState().user.config.media['doc-class'] ?? [];
    return configured.map((theme) => ({ ...theme, color: null, 'dtb-up-id': null, 'dccla-up-uid': null }));
  }
}

/** For who must tell "none" from "not here yet". */
export const useArrivedMediaCategories = () =>
  useRead('themes', () => together(readThemes)).answer ?? lastAnswers.get(serverUrls.baseUrl());

const none: MediaCategoryRecord[] = [];

/** The server's themes, or the configuration's when it cannot tell; empty until then. */
export const useMediaCategories = () => useArrivedMediaCategories() ?? none;

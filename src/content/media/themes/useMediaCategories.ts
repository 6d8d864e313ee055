import { serverUrls } from '../../../core/connection/serverUrls';
import { useRead } from '../../../core/reading/useRead';
import { logError } from '../../../core/server/envelope';
import { singleFlight } from '../../../core/server/singleFlight';
import { appStore } from '../../../core/store/appStore';
import type { MediaCategoryRecord } from './mediaCategories';
import { fetchMediaHierarchy } from './themeRequests';

/** Shares one request: a customer's sheet holds a grid, a gallery and a control, which all read the themes at once. */
const together = singleFlight<MediaCategoryRecord[]>();

/** The last themes of each server. Shown while they are read again, so that tiles do not grow after each step back. */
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

/**
 * Like `useMediaCategories`, but undefined until the themes have arrived, for a caller that must tell that from "none".
 */
export const useArrivedMediaCategories = () =>
  useRead('themes', () => together(readThemes)).answer ?? lastAnswers.get(serverUrls.baseUrl());

const none: MediaCategoryRecord[] = [];

/** The server's themes, or those of the configuration when the request fails. Empty until they have arrived. */
export const useMediaCategories = () => useArrivedMediaCategories() ?? none;

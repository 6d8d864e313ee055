import { asError } from '../../core/values/asError';
import { fetchCatalog } from '../catalogue/fetchCatalogue';
import { briselNotify } from '../controls/BriselToast';
import { parsePlanogramXml } from '../exchange/readPlanogram';
import { layoutFurnitures } from '../model/placeElements';
import type { PlanogramId } from '../model/planogram';
import { layoutAllShelves } from '../model/shelfMasses';
import { ensureServerConfig } from '../session/serverConfig';
import { briselActions } from '../store/briselStore';
import { selectPlanogramEditable } from '../store/selectors';
import { getAppLanguage } from '../texts/briselI18n';
import { underOverlay } from './briselTask';
import { fetchFurnitureLibrary } from './furnitureLibrary';
import { fetchPlanogramHeader, fetchPlanogramXml, PlanogramNotFoundError } from './planogramRequests';

async function fetchPlanogram(id: PlanogramId | undefined) {
  if (!id) throw new PlanogramNotFoundError();
  // In a frame the editor opens even when the session did not start, so the settings may still be missing.
  await ensureServerConfig();
  const info = await fetchPlanogramHeader(id);
  const planogram = parsePlanogramXml(await fetchPlanogramXml(id), info);
  const library = await fetchFurnitureLibrary();
  const catalog = await fetchCatalog(info, getAppLanguage());
  layoutFurnitures(planogram);
  layoutAllShelves(planogram);
  return { planogram, library, catalog };
}

/**
 * Opens a planogram, in edit mode if `modeEdit` is set and its status allows it. When that fails, the screen says why,
 * and offers another try unless there is no such planogram.
 * @param id undefined when the page's address names no planogram, which ends like one that does not exist
 */
export const loadPlanogram = (id: PlanogramId | undefined, modeEdit: boolean) =>
  underOverlay(async ({ now, change }) => {
    change(briselActions.setLoadFailure(undefined));
    try {
      change(briselActions.setPlanogram(await fetchPlanogram(id)));
      const opened = now();
      if (modeEdit && opened && selectPlanogramEditable(opened)) change(briselActions.startModeEdit());
    } catch (error) {
      if (!(error instanceof PlanogramNotFoundError)) change(briselActions.setLoadFailure(asError(error).message));
      else if (now()) briselNotify('error', error.message);
      throw error;
    }
  });

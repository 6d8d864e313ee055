import { isAxiosError } from 'axios';
import { fetchCatalog } from '../catalogue/fetchCatalogue';
import { briselNotify } from '../controls/BriselToast';
import { parsePlanogramXml } from '../exchange/readPlanogram';
import { layoutFurnitures } from '../model/placeElements';
import type { PlanogramId } from '../model/planogram';
import { layoutAllShelves } from '../model/shelfMasses';
import { briselActions } from '../store/briselStore';
import { selectPlanogramEditable } from '../store/selectors';
import { getAppLanguage } from '../texts/briselI18n';
import { notifyFailure, underOverlay } from './briselTask';
import { fetchFurnitureLibrary } from './furnitureLibrary';
import { fetchPlanogramHeader, fetchPlanogramXml, PlanogramNotFoundError } from './planogramRequests';

async function fetchPlanogram(id: PlanogramId | undefined) {
  if (!id) throw new PlanogramNotFoundError();
  const info = await fetchPlanogramHeader(id);
  const planogram = parsePlanogramXml(await fetchPlanogramXml(id), info);
  const library = await fetchFurnitureLibrary();
  const catalog = await fetchCatalog(info, getAppLanguage());
  layoutFurnitures(planogram);
  layoutAllShelves(planogram);
  return { planogram, library, catalog };
}

function tellLoadFailure(error: unknown) {
  if (error instanceof PlanogramNotFoundError) briselNotify('error', error.message);
  // A refused request has told the user itself.
  else if (!isAxiosError(error)) notifyFailure('BRS:error-loading-planogram', error);
}

/**
 * Opens a planogram, in edit mode when that is wished and its status allows it.
 * @param id absent when the address names no planogram: that ends like one that does not exist
 */
export const loadPlanogram = (id: PlanogramId | undefined, modeEdit: boolean) =>
  underOverlay(async ({ now, change }) => {
    try {
      change(briselActions.setPlanogram(await fetchPlanogram(id)));
      const opened = now();
      if (modeEdit && opened && selectPlanogramEditable(opened)) change(briselActions.startModeEdit());
    } catch (error) {
      if (now()) tellLoadFailure(error);
      throw error;
    }
  });

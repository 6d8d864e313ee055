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
import { type BriselTask, notifyFailure } from './briselTask';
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
 * @param left aborted when the user has gone on to something else
 */
export const loadPlanogram =
  (id: PlanogramId | undefined, modeEdit: boolean, left: AbortSignal): BriselTask =>
  async (dispatch, getState) => {
    dispatch(briselActions.setLoading(true));
    try {
      const loaded = await fetchPlanogram(id);
      if (left.aborted) return;
      dispatch(briselActions.setPlanogram(loaded));
      if (modeEdit && selectPlanogramEditable(getState())) dispatch(briselActions.startModeEdit());
    } catch (error) {
      if (!left.aborted) tellLoadFailure(error);
      throw error;
    } finally {
      if (!left.aborted) dispatch(briselActions.setLoading(false));
    }
  };

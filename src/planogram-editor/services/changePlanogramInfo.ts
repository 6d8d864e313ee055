import { fetchCatalog } from '../catalogue/fetchCatalogue';
import type { PlanogramInfo } from '../model/planogram';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { getAppLanguage } from '../texts/briselI18n';
import { type BriselTask, underOverlay } from './briselTask';

/** Changes type and families together, or neither when the new type's families cannot be read. */
const changeType = (info: PlanogramInfo) =>
  underOverlay(async ({ change }) => {
    const catalog = await fetchCatalog(info, getAppLanguage());
    change(briselActions.setPlanogramInfo(info));
    change(briselActions.setCatalog(catalog));
  });

export const changePlanogramInfo =
  (info: PlanogramInfo): BriselTask =>
  async (dispatch, getState) => {
    const { smtptUid } = loadedPlanogram(getState()).info;
    dispatch(briselActions.setPlanogramInfo({ ...info, smtptUid }));
    if (info.smtptUid !== smtptUid) await dispatch(changeType(info));
  };

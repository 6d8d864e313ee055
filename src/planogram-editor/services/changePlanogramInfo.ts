import { fetchCatalog } from '../catalogue/fetchCatalogue';
import type { PlanogramInfo } from '../model/planogram';
import { briselActions } from '../store/briselStore';
import { selectPlanogramInfo } from '../store/selectors';
import { getAppLanguage } from '../texts/briselI18n';
import type { BriselTask } from './briselTask';

/** Another type has other families. */
export const changePlanogramInfo =
  (info: PlanogramInfo): BriselTask =>
  async (dispatch, getState) => {
    const hasOtherType = selectPlanogramInfo(getState())?.smtptUid !== info.smtptUid;
    dispatch(briselActions.setPlanogramInfo(info));
    if (!hasOtherType) return;
    dispatch(briselActions.setCatalog(undefined));
    const catalog = await fetchCatalog(info, getAppLanguage());
    // The type may have been changed again since, or the planogram left; another title changes nothing.
    const now = selectPlanogramInfo(getState());
    if (now?.smtptUid === info.smtptUid && now.cmrUid === info.cmrUid) dispatch(briselActions.setCatalog(catalog));
  };

import { fetchCatalog } from '../catalogue/fetchCatalogue';
import type { PlanogramInfo } from '../model/planogram';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { getAppLanguage } from '../texts/briselI18n';
import { planogramTask } from './briselTask';

/** Another type has other families. */
export const changePlanogramInfo = (info: PlanogramInfo) =>
  planogramTask(async ({ begun, now, change }) => {
    change(briselActions.setPlanogramInfo(info));
    if (loadedPlanogram(begun).info.smtptUid === info.smtptUid) return;
    change(briselActions.setCatalog(undefined));
    const catalog = await fetchCatalog(info, getAppLanguage());
    // The type may have been changed again since; another title changes nothing.
    if (now()?.planogram.current?.info.smtptUid === info.smtptUid) change(briselActions.setCatalog(catalog));
  });

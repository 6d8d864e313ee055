import { briselNotify } from '../controls/BriselToast';
import { serializePlanogramXml } from '../exchange/writePlanogram';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { briselTranslate } from '../texts/briselI18n';
import { notifyFailure, type OwnStore, underOverlay } from './briselTask';
import { makeThumbnail } from './planogramPicture';
import { postPlanogramHeader, postPlanogramXml } from './planogramRequests';

/**
 * Saves the planogram as it was when the task began.
 * @param status the planogram's new status. Only the content says so, the header keeps the old one.
 */
export async function persistPlanogram({ begun, now, change }: OwnStore, status?: number) {
  // Changes that the user makes during the save are not part of it.
  const sent = loadedPlanogram(begun);
  try {
    await postPlanogramHeader(sent.info, await makeThumbnail(begun));
    const info = { ...sent.info, status: status ?? sent.info.status };
    await postPlanogramXml(info, serializePlanogramXml({ ...sent, info }));
  } catch (error) {
    // The text says that the user's changes are still here.
    if (now()) notifyFailure('BRS:error-saving', error);
    throw error;
  }
  change(briselActions.setPlanogramSaved(sent));
}

/** Saves the planogram. When that fails, tells the user before throwing. */
export const savePlanogram = () =>
  underOverlay(async (store) => {
    await persistPlanogram(store);
    briselNotify('success', briselTranslate('BRS:Le_planogramme_a_ete_sauvegarde'));
  });

import { briselNotify } from '../controls/BriselToast';
import { serializePlanogramXml } from '../exchange/writePlanogram';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { briselTranslate } from '../texts/briselI18n';
import { notifyFailure, type OwnStore, underOverlay } from './briselTask';
import { makeThumbnail } from './planogramPicture';
import { postPlanogramHeader, postPlanogramXml } from './planogramRequests';

/** @param status what the planogram becomes by being saved; only its content says so, the header keeps the old one */
export async function persistPlanogram({ begun, now, change }: OwnStore, status?: number) {
  // Whatever changes while it is on its way is not saved by it.
  const sent = loadedPlanogram(begun);
  try {
    await postPlanogramHeader(sent.info, await makeThumbnail(begun));
    const info = { ...sent.info, status: status ?? sent.info.status };
    await postPlanogramXml(info, serializePlanogramXml({ ...sent, info }));
  } catch (error) {
    // It says that the changes are still here.
    if (now()) notifyFailure('BRS:error-saving', error);
    throw error;
  }
  change(briselActions.setPlanogramSaved(sent));
}

/** Fails when the planogram could not be saved, after telling the user. */
export const savePlanogram = () =>
  underOverlay(async (store) => {
    await persistPlanogram(store);
    briselNotify('success', briselTranslate('BRS:Le_planogramme_a_ete_sauvegarde'));
  });

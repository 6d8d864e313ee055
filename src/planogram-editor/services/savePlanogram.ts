import { briselNotify } from '../controls/BriselToast';
import { serializePlanogramXml } from '../exchange/writePlanogram';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { briselTranslate } from '../texts/briselI18n';
import { type BriselTask, notifyFailure, underOverlay } from './briselTask';
import { makeThumbnail } from './planogramPicture';
import { postPlanogramHeader, postPlanogramXml } from './planogramRequests';

/** @param status what the planogram becomes by being saved; only its content says so, the header keeps the old one */
export const persistPlanogram =
  (status?: number): BriselTask =>
  async (dispatch, getState) => {
    // Whatever changes while it is on its way is not saved by it.
    const sent = loadedPlanogram(getState());
    try {
      await postPlanogramHeader(sent.info, await makeThumbnail(getState()));
      const info = { ...sent.info, status: status ?? sent.info.status };
      await postPlanogramXml(info, serializePlanogramXml({ ...sent, info }));
    } catch (error) {
      notifyFailure('BRS:error-saving', error);
      throw error;
    }
    dispatch(briselActions.setPlanogramSaved(sent));
  };

/** Fails when the planogram could not be saved, after telling the user. */
export const savePlanogram = (): BriselTask =>
  underOverlay(async (dispatch) => {
    await dispatch(persistPlanogram());
    briselNotify('success', briselTranslate('BRS:Le_planogramme_a_ete_sauvegarde'));
  });

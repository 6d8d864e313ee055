import type { NavigateFunction } from 'react-router';
import { logError } from '../../core/server/envelope';
import { nowTimestamp } from '../../core/values/dates';
import { briselNotify } from '../controls/BriselToast';
import { planogramPathId } from '../exchange/headerDocuments';
import { appConfig } from '../launch/editorConfig';
import { getAppModule } from '../launch/urlParams';
import type { PlanogramInfo } from '../model/planogram';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { selectModeEdit, selectPlanogramSaved } from '../store/selectors';
import { briselTranslate } from '../texts/briselI18n';
import { type BriselTask, underOverlay } from './briselTask';
import { makeThumbnail } from './planogramPicture';
import { postPlanogramHeader, requestPlanogramDuplicate } from './planogramRequests';
import { persistPlanogram } from './savePlanogram';

/** "Meuble 20270105-090703" */
export const duplicateTitle = () =>
  `${briselTranslate('BRS:Meuble')} ${nowTimestamp().replace(/[-:]/g, '').replace(' ', '-')}`;

const createCopy: BriselTask<PlanogramInfo> = async (dispatch, getState) => {
  const hasChanges = selectModeEdit(getState()) && !selectPlanogramSaved(getState());
  if (hasChanges) await dispatch(persistPlanogram());

  const { info } = loadedPlanogram(getState());
  const title = duplicateTitle();
  const status = appConfig.planogram.status.creation;
  const copy = { ...info, title, status, ...(await requestPlanogramDuplicate(info, title, status)) };
  // The copy exists, if need be without its thumbnail: told as a failure, it would be made once more.
  await postPlanogramHeader(copy, await makeThumbnail(getState())).catch(logError);
  return copy;
};

/** Copies the planogram with everything in it, and goes on with the copy. */
export const duplicatePlanogram =
  (navigate: NavigateFunction): BriselTask =>
  async (dispatch) => {
    const copy = await dispatch(underOverlay(createCopy));
    briselNotify('success', briselTranslate('BRS:success-duplicate'));
    if (getAppModule() === 'brs') {
      // The page shows one planogram: what is on the screen now stands for the copy.
      dispatch(briselActions.setPlanogramInfo(copy));
      dispatch(briselActions.setPlanogramSaved());
      dispatch(briselActions.startModeEdit());
    } else {
      await navigate(`/planogram/${planogramPathId(copy)}?mode-edit=true`, { replace: true });
    }
  };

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
import { hasUnsavedChanges, selectLeaving } from '../store/selectors';
import { briselTranslate } from '../texts/briselI18n';
import { type OwnStore, underOverlay } from './briselTask';
import { makeThumbnail } from './planogramPicture';
import { postPlanogramHeader, requestPlanogramDuplicate } from './planogramRequests';
import { persistPlanogram } from './savePlanogram';

/** "Meuble 20270105-090703" */
export const duplicateTitle = () =>
  `${briselTranslate('BRS:Meuble')} ${nowTimestamp().replace(/[-:]/g, '').replace(' ', '-')}`;

async function createCopy(store: OwnStore): Promise<PlanogramInfo> {
  const { info } = loadedPlanogram(store.begun);
  // Drawn now: in the end another planogram may be on display.
  const thumbnail = makeThumbnail(store.begun);
  if (hasUnsavedChanges(store.begun)) await persistPlanogram(store);

  const title = duplicateTitle();
  const status = appConfig.planogram.status.creation;
  const copy = { ...info, title, status, ...(await requestPlanogramDuplicate(info, title, status)) };
  // The copy exists, if need be without its thumbnail: told as a failure, it would be made once more.
  await postPlanogramHeader(copy, await thumbnail).catch(logError);
  return copy;
}

/** Copies the planogram with everything in it, and goes on with the copy unless the user has left, or is about to. */
export const duplicatePlanogram = (navigate: NavigateFunction) =>
  underOverlay(async (store) => {
    const copy = await createCopy(store);
    briselNotify('success', briselTranslate('BRS:success-duplicate'));
    const open = store.now();
    if (!open || selectLeaving(open)) return;
    if (getAppModule() === 'brs') {
      // The page shows one planogram: what is on the screen now stands for the copy.
      store.change(briselActions.setPlanogramInfo(copy));
      store.change(briselActions.setPlanogramSaved());
      store.change(briselActions.startModeEdit());
    } else {
      await navigate(`/planogram/${planogramPathId(copy)}?mode-edit=true`, { replace: true });
    }
  });

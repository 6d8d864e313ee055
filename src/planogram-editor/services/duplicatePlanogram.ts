import type { NavigateFunction } from 'react-router';
import { logError } from '../../core/server/envelope';
import { nowTimestamp } from '../../core/values/dates';
import { briselNotify } from '../controls/BriselToast';
import { planogramPathId } from '../exchange/headerDocuments';
import { serializePlanogramXml } from '../exchange/writePlanogram';
import { appConfig } from '../launch/editorConfig';
import { getAppModule } from '../launch/urlParams';
import type { PlanogramInfo } from '../model/planogram';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { hasUnsavedChanges, selectLeaving } from '../store/selectors';
import { briselTranslate } from '../texts/briselI18n';
import { notifyFailure, type OwnStore, underOverlay } from './briselTask';
import { makeThumbnail } from './planogramPicture';
import {
  createPlanogram,
  PlanogramNotFoundError,
  postPlanogramHeader,
  postPlanogramXml,
  requestPlanogramDuplicate,
} from './planogramRequests';
import { persistPlanogram } from './savePlanogram';

/** The title of a copy, with its date and time: "Meuble 20270105-090703". */
export const duplicateTitle = () =>
  `${briselTranslate('BRS:Meuble')} ${nowTimestamp().replace(/[-:]/g, '').replace(' ', '-')}`;

async function copyOnServer(store: OwnStore, copy: PlanogramInfo): Promise<PlanogramInfo> {
  if (hasUnsavedChanges(store.begun)) await persistPlanogram(store);
  return { ...copy, ...(await requestPlanogramDuplicate(copy, copy.title, copy.status)) };
}

/** Creates a planogram from what is on the screen, because somebody else has deleted the one on the server. */
async function copyFromScreen({ begun, now, change }: OwnStore, copy: PlanogramInfo): Promise<PlanogramInfo> {
  const sent = loadedPlanogram(begun);
  const info = { ...copy, ...(await createPlanogram(copy)) };
  try {
    await postPlanogramXml(info, serializePlanogramXml({ ...sent, info }));
    change(briselActions.setPlanogramSaved(sent));
  } catch (error) {
    // The new planogram exists, but empty: it replaces the deleted one here, so that the next save fills it.
    change(briselActions.setPlanogramInfo(info));
    change(briselActions.startModeEdit());
    if (now()) notifyFailure('BRS:error-saving', error);
    throw error;
  }
  return info;
}

async function createCopy(store: OwnStore): Promise<PlanogramInfo> {
  const { info } = loadedPlanogram(store.begun);
  // Draws the thumbnail at the start, because later another planogram may be on display.
  const thumbnail = makeThumbnail(store.begun);
  const wanted = { ...info, title: duplicateTitle(), status: appConfig.planogram.status.creation };
  const copy = await copyOnServer(store, wanted).catch((failure) => {
    if (failure instanceof PlanogramNotFoundError) return copyFromScreen(store, wanted);
    throw failure;
  });
  // The copy exists, if need be without its thumbnail. A user who is told of a failure would make another.
  await postPlanogramHeader(copy, await thumbnail).catch(logError);
  return copy;
}

/** Copies the planogram with everything in it, and opens the copy, unless the user has left or is about to. */
export const duplicatePlanogram = (navigate: NavigateFunction) =>
  underOverlay(async (store) => {
    const copy = await createCopy(store);
    briselNotify('success', briselTranslate('BRS:success-duplicate'));
    const open = store.now();
    if (!open || selectLeaving(open)) return;
    if (getAppModule() === 'brs') {
      // The page shows only one planogram, so what is on the screen becomes the copy.
      store.change(briselActions.setPlanogramInfo(copy));
      store.change(briselActions.setPlanogramSaved());
      store.change(briselActions.startModeEdit());
    } else {
      await navigate(`/planogram/${planogramPathId(copy)}?mode-edit=true`, { replace: true });
    }
  });

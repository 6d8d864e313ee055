import type { ListResult } from '../../core/lists/recordLists';
import { newPlanogramDocument, type PlanogramRecord, readNewPlanogramId } from '../../core/records/planogramDocuments';
import { listResult } from '../../core/server/envelope';
import { unlessNotFound } from '../../core/server/failureKinds';
import { pathPart } from '../../core/server/urls';
import { connexionManager } from '../connection/connexionManager';
import { containing, exactly, queryString } from '../connection/queryString';
import { briselNotify } from '../controls/BriselToast';
import { PAGE_SIZE } from '../layout/usePaging';
import type { PlanogramId } from '../model/planogram';
import { anyAnswer } from '../services/planogramRequests';
import type { PlanogramFilter } from '../store/editorState';
import { briselTranslate } from '../texts/briselI18n';

/** Newest first, of all shelves. `page` is counted from 0. */
export async function fetchPlanograms(filter: PlanogramFilter, page: number): Promise<ListResult<PlanogramRecord>> {
  const query = queryString({
    count: PAGE_SIZE,
    offset: page * PAGE_SIZE,
    sort: '-date',
    fields: '+user-data-creator,+user-data-update',
    'cmr-uid': exactly(filter['cmr-uid']),
    name: containing(filter.name),
    'smtpt-uid': exactly(filter['smtpt-uid']),
    status: exactly(filter.status),
  });
  return listResult(await connexionManager.json.get(`planogram2${query}`));
}

export async function deletePlanogram(planogram: PlanogramRecord) {
  const path = `planogram2/${pathPart(planogram['id-resource'])}/delete`;
  const options = { ...anyAnswer, repeatable: true, ignoreErrorNotify: [404] };
  await unlessNotFound(connexionManager.post(path, undefined, options));
}

export interface NewPlanogram {
  title: string;
  /** Absent when the server knows no type. */
  smtptUid?: string | number;
  slfUid: number;
  cmrUid: number;
}

/** Fails after telling the user. */
export async function createPlanogram({ title, smtptUid, slfUid, cmrUid }: NewPlanogram): Promise<PlanogramId> {
  const body = newPlanogramDocument({
    SMTPL_STATUS: 0,
    SMTPL_NAME: title,
    SMTPT_UID: smtptUid,
    SMTPL_MODE: 1,
    SLF_UID: slfUid,
    CMR_UID: cmrUid,
  });
  const { data } = await connexionManager.xml.post('planogram2/full-content', body, {
    headers: { 'Content-Type': 'text/xml' },
  });
  try {
    return readNewPlanogramId(data);
  } catch (failure) {
    briselNotify('error', briselTranslate('PLANOGRAM:creation-not-confirmed'));
    throw failure;
  }
}

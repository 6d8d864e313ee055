import { addingTo } from '../../core/lists/historyLists';
import type { Identified, ListResult } from '../../core/lists/recordLists';
import { newPlanogramDocument, type PlanogramRecord } from '../../core/records/planogramDocuments';
import { apiClient } from '../../core/server/apiClient';
import { apiHeaders } from '../../core/server/apiHeaders';
import { pageRecordCount, resourceList } from '../../core/server/envelope';
import { buildQueryString, type Id, pathPart } from '../../core/server/urls';

interface PlanogramTypeRecord {
  'smtpt-uid': Id;
  name: string;
}

/** A planogram with the name of its type, as lists show it. */
export interface TypedPlanogram extends PlanogramRecord {
  /** The name of the planogram's type; empty when the type no longer exists. */
  'type-plano': string;
}

export const fetchPlanogramTypes = async (): Promise<PlanogramTypeRecord[]> =>
  resourceList(await apiClient.apiGet(`planogram-type${buildQueryString()}`));

/** Reads a customer's newest 100 planograms; nobody draws more for one customer. */
async function fetchCustomerPlanograms({ cmrUid }: { cmrUid: Id }): Promise<ListResult<PlanogramRecord>> {
  const query = buildQueryString({
    count: 100,
    sort: '-date',
    fields: '+user-data-creator,+user-data-update',
    'cmr-uid': encodeURIComponent(cmrUid),
  });
  const answer = await apiClient.apiGet(`planogram2${query}`);
  return { resource: resourceList(answer), xTotalCount: pageRecordCount(answer) };
}

export async function fetchTypedPlanograms(cmrUid: Id): Promise<ListResult<TypedPlanogram>> {
  const [types, list] = await Promise.all([fetchPlanogramTypes(), fetchCustomerPlanograms({ cmrUid })]);
  const names = new Map(types.map((type) => [String(type['smtpt-uid']), type.name]));
  const resource = list.resource.map((planogram) => ({
    ...planogram,
    'type-plano': names.get(String(planogram['smtpt-uid'])) ?? '',
  }));
  return { ...list, resource };
}

/** Asks for a planogram without any gondola. */
export function createCustomerPlanogram(cmrUid: Id, slfUid: Id | undefined, name: string, smtptUid: Id | undefined) {
  const document = newPlanogramDocument({
    CMR_UID: cmrUid,
    SMTPL_STATUS: 0,
    SLF_UID: slfUid,
    SMTPL_NAME: name,
    SMTPT_UID: smtptUid,
    SMTPL_MODE: 1,
  });
  const headers = { 'Content-Type': 'text/xml', 'Ot-User-Agent': apiHeaders.config.headers['Ot-User-Agent'] };
  return addingTo('planogramList', apiClient.apiPost('planogram2/full-content', document, false, false, { headers }));
}

export const deletePlanogram = (planogram: Identified) =>
  apiClient.apiDelete(`planogram2/${pathPart(planogram['id-resource'] ?? '')}/delete`);

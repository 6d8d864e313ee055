import { readNewPlanogramId } from '../../core/records/planogramDocuments';
import { isNotFound } from '../../core/server/failureKinds';
import { pathPart } from '../../core/server/urls';
import { connexionManager } from '../connection/connexionManager';
import {
  duplicationDocument,
  type PlanogramThumbnail,
  planogramHeaderDocument,
  planogramInfo,
  planogramPathId,
} from '../exchange/headerDocuments';
import type { PlanogramId, PlanogramInfo } from '../model/planogram';
import { briselTranslate } from '../texts/briselI18n';
import { formatTemplate } from '../texts/formatTemplate';

export class PlanogramNotFoundError extends Error {
  override name = 'PlanogramNotFoundError';

  constructor() {
    super(briselTranslate('BRS:plano-not-found'));
  }
}

const headerPath = (id: PlanogramId) => `/planogram2/${pathPart(planogramPathId(id))}`;
const contentPath = (id: PlanogramId) => `${headerPath(id)}/full-content`;
const asXml = { headers: { 'Content-Type': 'text/xml' } };
/** For what is done once the server says so, however it words it. */
export const anyAnswer = { params: { format: 'json' }, statusSuffices: true };

export async function fetchPlanogramHeader(id: PlanogramId): Promise<PlanogramInfo> {
  try {
    const { data } = await connexionManager.json.get(headerPath(id), { ignoreErrorNotify: [404] });
    return planogramInfo(data.resource);
  } catch (error) {
    throw isNotFound(error) ? new PlanogramNotFoundError() : error;
  }
}

export async function fetchPlanogramXml(id: PlanogramId): Promise<Document> {
  const { data } = await connexionManager.xml.get(contentPath(id));
  if (!data) throw new Error('empty response');
  return data;
}

export async function postPlanogramHeader(info: PlanogramInfo, thumbnail?: PlanogramThumbnail) {
  const document = planogramHeaderDocument(info, thumbnail);
  await connexionManager.post(headerPath(info), document, { ...anyAnswer, repeatable: true });
}

export async function postPlanogramXml(id: PlanogramId, lines: string[]) {
  await connexionManager.post(contentPath(id), lines.join(''), { ...asXml, repeatable: true });
}

/** Answers the ids of the copy. */
export async function requestPlanogramDuplicate(id: PlanogramId, title: string, status: number): Promise<PlanogramId> {
  const path = `/planogram2/full-content?from=planogram,${planogramPathId(id)}`;
  const { data } = await connexionManager.xml.post(path, duplicationDocument(status, title), asXml);
  return readNewPlanogramId(data);
}

/** Asks a service of the installation to validate the planogram. */
export async function postValidateHook(template: string, info: PlanogramInfo) {
  const values = Object.entries(info).map(([name, value]) => [name, encodeURIComponent(value ?? '')]);
  await connexionManager.post(formatTemplate(template, Object.fromEntries(values)), undefined, {
    statusSuffices: true,
  });
}

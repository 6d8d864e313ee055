import {
  escapeXml,
  newPlanogramDocument,
  type PlanogramRecord,
  XML_DECLARATION,
} from '../../core/records/planogramDocuments';
import type { PlanogramId, PlanogramInfo } from '../model/planogram';

export interface PlanogramThumbnail {
  mimeType: string;
  /** The picture's bytes. */
  base64: string;
}

/** The planogram's id in request paths: "<dtb-id>,<smtpl-uid>". */
export const planogramPathId = ({ dtbId, smtplUid }: PlanogramId) => `${dtbId},${smtplUid}`;

export const planogramInfo = (record: PlanogramRecord): PlanogramInfo => ({
  dtbId: Number(record['dtb-id']),
  smtplUid: Number(record['smtpl-uid']),
  status: Number(record.status),
  title: record.name ?? '',
  mode: record.mode,
  smtptUid: record['smtpt-uid'],
  cmrUid: record['cmr-uid'],
  slfUid: record['slf-uid'],
  updateDate: record['update-date'],
});

export function planogramHeaderDocument(info: PlanogramInfo, thumbnail?: PlanogramThumbnail): string {
  const id = planogramPathId(info);
  const members = {
    id: `planogram2,${id}`,
    'id-resource': id,
    'dtb-id': info.dtbId,
    'smtpl-uid': info.smtplUid,
    name: info.title,
    'slf-uid': info.slfUid,
    'cmr-uid': info.cmrUid,
    'smtpt-uid': info.smtptUid,
    'update-date': info.updateDate,
    mode: info.mode,
    status: info.status,
  };
  return [
    XML_DECLARATION,
    `<resource rel="planogram2" href="/planogram2/${id}">`,
    ...Object.entries(members).map(([name, value]) => `<${name}>${escapeXml(value)}</${name}>`),
    thumbnail &&
      `<thumbnail mimetype="${escapeXml(thumbnail.mimeType)}" encoding="base64">${thumbnail.base64}</thumbnail>`,
    '</resource>',
  ]
    .filter(Boolean)
    .join('');
}

/** The document that asks for a copy under another title. */
export const duplicationDocument = (status: number, title: string) =>
  newPlanogramDocument({ SMTPL_STATUS: status, Titre: title });

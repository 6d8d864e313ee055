import { escapeXml } from '../../core/records/planogramDocuments';
import { connexionManager } from '../connection/connexionManager';
import { appConfig } from '../launch/editorConfig';
import type { PlanogramInfo } from '../model/planogram';
import type { LanguageCode } from '../texts/languageCode';
import { buildFamilyCatalog, compareCatalogFamilies, type FamilyCatalog } from './familyCatalogue';
import { parseCatalogLevels } from './parseCatalogue';

const catalogRequest = (info: PlanogramInfo) => `<PARAMETERS>
  <PLANO>
    <DTB_ID>${escapeXml(info.dtbId)}</DTB_ID>
    <SMTPL_UID>${escapeXml(info.smtplUid)}</SMTPL_UID>
    <SMTPL_MODE>${escapeXml(info.mode)}</SMTPL_MODE>
    <SMTPT_UID>${escapeXml(info.smtptUid)}</SMTPT_UID>
  </PLANO>
  <CATALOGUE>
    <PRDCG_UID>${escapeXml(appConfig.catalog.defaultPrdcgUid)}</PRDCG_UID>
  </CATALOGUE>
  <CMR_UID>${escapeXml(info.cmrUid)}</CMR_UID>
</PARAMETERS>`;

/** Reads the catalogue of families that this planogram may hold. */
export async function fetchCatalog(info: PlanogramInfo, language: LanguageCode): Promise<FamilyCatalog> {
  const { data } = await connexionManager.json.post('/masses', catalogRequest(info), { repeatable: true });
  const byOrderAndName = compareCatalogFamilies(new Intl.Collator(language));
  return buildFamilyCatalog(parseCatalogLevels(data).sort(byOrderAndName));
}

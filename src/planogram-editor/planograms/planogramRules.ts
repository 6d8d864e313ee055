import type { PlanogramRecord } from '../../core/records/planogramDocuments';
import type { BriselEnumList, EnumItem } from '../controls/enumList';
import { appConfig } from '../launch/editorConfig';

/** Only its creator, and only while it can be edited. Corvia allows more, on purpose. */
export const canDeletePlanogram = (planogram: Pick<PlanogramRecord, 'status' | 'usr-creator-uid'>, usrUid?: number) =>
  usrUid !== undefined &&
  planogram['usr-creator-uid'] === usrUid &&
  appConfig.planogram.status.editable.includes(planogram.status);

/** The link outlives the picture: only the other field says that there is one. */
export const thumbnailPath = (planogram: Pick<PlanogramRecord, 'img-dbl-dtb-id' | 'link'>) =>
  (planogram['img-dbl-dtb-id'] ?? '') === '' ? undefined : planogram.link?.['@href'];

/** Filters hold their values as texts, and servers send numbers either way. */
export const itemOf = <Item extends EnumItem>(list: BriselEnumList<Item> | undefined, value: string | number) =>
  list?.items()?.find(({ Value }) => String(Value) === String(value));

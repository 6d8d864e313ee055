import { useRead } from '../../core/reading/useRead';
import { toArray } from '../../core/server/envelope';
import { connexionManager } from '../connection/connexionManager';
import { BriselEnumList, type EnumItem } from './enumList';
import { flattenPlanogramTypes, type PlanogramTypeRecord } from './planogramTypes';

export class PlanogramTypeList extends BriselEnumList {
  constructor(types: readonly PlanogramTypeRecord[]) {
    super(types.map((type): EnumItem => ({ Text: type.name, Value: type['smtpt-uid'] })));
  }
}

async function fetchPlanogramTypes(): Promise<PlanogramTypeRecord[]> {
  const { data } = await connexionManager.json.get('/planogram-type');
  return flattenPlanogramTypes(toArray(data?.resource?.resource));
}

/** Reads the planogram types, once for each screen. When that fails, the connection tells the user. */
export const usePlanogramTypes = () => useRead('types', async () => new PlanogramTypeList(await fetchPlanogramTypes()));

import { useEffect, useRef, useState } from 'react';
import { childrenByRel, logError, toArray } from '../../core/server/envelope';
import { connexionManager } from '../connection/connexionManager';
import { BriselEnumList, type EnumItem } from './enumList';
import { flattenPlanogramTypes, type PlanogramTypeRecord } from './planogramTypes';

export class PlanogramTypeList extends BriselEnumList {
  constructor(types: readonly PlanogramTypeRecord[]) {
    super(types.map((type): EnumItem => ({ Text: type.name, Value: type['smtpt-uid'] })));
  }
}

/** The records in the `resource` of an answer, all or those of one kind. */
export const listResources = <T extends object>(holder: { resource?: T | T[] } | undefined, rel?: string): T[] =>
  rel === undefined ? toArray(holder?.resource) : childrenByRel<T>(holder, rel);

export async function fetchPlanogramTypes(): Promise<PlanogramTypeRecord[]> {
  const { data } = await connexionManager.json.get('/planogram-type');
  return flattenPlanogramTypes(listResources(data?.resource));
}

/** Absent until the types have arrived; the connection tells the user when they cannot be had. */
export function usePlanogramTypes(): PlanogramTypeList | undefined {
  const [types, setTypes] = useState<PlanogramTypeList>();
  const isAsked = useRef(false);

  useEffect(() => {
    if (isAsked.current) return;
    isAsked.current = true;
    fetchPlanogramTypes().then((records) => setTypes(new PlanogramTypeList(records)), logError);
  }, []);

  return types;
}

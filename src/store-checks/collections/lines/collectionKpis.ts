import type { CollectionAlertRecord } from '../collectionRecords';

export interface CollectionKpis {
  /** Products that are mandatory and listed. */
  kpi01_references: number;
  /** Of these, the absent ones. */
  kpi02_absences: number;
  /** Of these, the present ones. */
  kpi03: number;
  /** The same in percent. */
  kpi04_tauxDN: number;
  /** Present beyond those. */
  kpi06_dnAdditionnelle: number;
  kpi11_ruptures: number;
}

/** Over all records, or over those of some products. */
export function computeCollectionKpis(
  alerts: readonly CollectionAlertRecord[],
  productCodes?: ReadonlySet<string>,
): CollectionKpis {
  const counted = productCodes ? alerts.filter((alert) => productCodes.has(alert.PrdCode)) : alerts;
  const count = (...flags: (keyof CollectionAlertRecord)[]) =>
    counted.filter((alert) => flags.every((flag) => alert[flag] === 1)).length;
  const references = count('NPLLevel', 'ClnPrdValue30');
  const absences = count('Alerte_DN_1');
  const present = references - absences;
  return {
    kpi01_references: references,
    kpi02_absences: absences,
    kpi03: present,
    // Divided first, as the head office's reports have it: 23 of 40 is 57.
    kpi04_tauxDN: references > 0 ? Math.round((present / references) * 100) : 0,
    kpi06_dnAdditionnelle: count('Alerte_DN_2') + count('Alerte_DN_3'),
    kpi11_ruptures: count('Alerte_OOS_1'),
  };
}

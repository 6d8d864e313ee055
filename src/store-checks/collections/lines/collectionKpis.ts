import type { CollectionAlertRecord } from '../collectionRecords';

export interface CollectionKpis {
  /** Products that are mandatory and listed. */
  kpi01_references: number;
  /** Mandatory and listed products that are absent. */
  kpi02_absences: number;
  /** Mandatory and listed products that are present. */
  kpi03: number;
  /** The present ones in percent of all mandatory and listed products. */
  kpi04_tauxDN: number;
  /** Products that are present without being mandatory and listed. */
  kpi06_dnAdditionnelle: number;
  kpi11_ruptures: number;
}

/** Computes the indicators over all records, or over those of some products. */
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
    // Divides before it multiplies, as the head office's reports do: 23 of 40 is 57.
    kpi04_tauxDN: references > 0 ? Math.round((present / references) * 100) : 0,
    kpi06_dnAdditionnelle: count('Alerte_DN_2') + count('Alerte_DN_3'),
    kpi11_ruptures: count('Alerte_OOS_1'),
  };
}

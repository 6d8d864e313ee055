import { tidy } from '../../controls/inputs/numbers/numberBounds';
import type { ProductFamilyRecord } from '../../core/records/product';
import type { CollectionProductRecord } from '../collections/collectionRecords';
import { isOnShelf } from '../collections/lines/lineRules';
import { type Lengths, parentOf } from './shelfLengths';

type Line = CollectionProductRecord;
type Family = ProductFamilyRecord;

/** The lines of each family and of all families below it, by the family's `id-resource`. */
export function indexProductsByFamily(families: readonly Family[], lines: readonly Line[]): Map<string, Line[]> {
  const byUid = new Map(families.map((family) => [family['prdfa-uid'], family]));
  const index = new Map(families.map((family): [string, Line[]] => [family['id-resource'], []]));
  const known = (uid: number | undefined) => (uid ? byUid.get(uid) : undefined);
  for (const line of lines) {
    for (let family = known(line.resource?.['prdfa-uid']); family; family = known(family['prdfa-up-uid'])) {
      index.get(family['id-resource'])?.push(line);
    }
  }
  return index;
}

/** Metres that the facings of these products take; one that is out of stock keeps its room. */
export const developedLength = (lines: readonly Line[] = []) =>
  tidy(lines.filter(isOnShelf).reduce((sum, line) => sum + (line['prd-width'] ?? 0) * (line.value3 ?? 0), 0) / 1000);

/** A developed length in percent of the family's own length, of its parent's and of its grandparent's. */
export function shelfShares(developed: number, family: Family, lengths: Lengths, families: readonly Family[]) {
  const parent = parentOf(family, families);
  const shareOf = (whole: Family | undefined) => {
    const length = whole && lengths[whole['id-resource']];
    return length ? tidy((developed / length) * 100) : undefined;
  };
  return [developed ? shareOf(family) : undefined, shareOf(parent), shareOf(parentOf(parent, families))];
}

const french = new Intl.NumberFormat('fr-FR', { maximumFractionDigits: 2 });

/** Writes a number in the French way whatever the language, as on the head office's reports. */
export const formatFrNumber = (value: number) => french.format(value);

export const formatPercent = (share?: number) => (share ? `${formatFrNumber(share)}%` : '');

/** The change of a share, as text and colour; undefined unless both shares are known and differ. */
export function percentEvolution(share?: number, previous?: number) {
  if (share === undefined || previous === undefined || share === previous) return undefined;
  const [arrow, color] = share < previous ? ['↓', 'var(--critical)'] : ['↑', 'var(--success)'];
  return { text: ` ${arrow}${formatFrNumber(Math.abs(share - previous))}%`, color };
}

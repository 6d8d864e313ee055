import { expect, test } from 'vitest';
import type { CatalogTree } from '../../../core/records/product';
import { type CatalogRules, catalogOptions } from './catalogOptions';

const catalogs: CatalogTree = Object.fromEntries(
  [
    { name: 'automne', code: 'A', ul: 1 },
    { name: 'Zen', code: 'Z' },
    { name: 'Ancien', code: 'OLD', ul: 1, 'end-date': '2001-01-01' },
  ].map((catalog, uid) => [uid, { ...catalog, 'prdcg-uid': uid, 'id-resource': `${uid}`, families: [], tree: [] }]),
);

const byModel = (code: string) => ({ filterCatalogsOnModelCode: true, orfModel: { code } });

test.each<[CatalogRules, string[]]>([
  [{}, ['Ancien', 'Zen', 'automne']],
  [{ ULCatalogsOnly: true, onlyValidCatalog: true }, ['automne']],
  [byModel('Z'), ['Zen']],
  [{ orfModel: { code: 'Z' } }, ['Ancien', 'Zen', 'automne']],
  [{ ...byModel('Z'), ULCatalogsOnly: true }, ['Ancien', 'automne']],
])('the catalogues on offer under %o', (rules, names) => {
  expect(catalogOptions(catalogs, rules).map(({ label }) => label)).toEqual(names);
});

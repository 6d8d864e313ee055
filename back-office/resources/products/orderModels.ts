import type { Fields, Records } from '../../records';
import type { Resource } from '../resource';
import { clientName } from '../variables';
import { familyLine } from './productFamilies';

const members = (cases: readonly Fields[]) =>
  cases.map((productCase, index) => ({ 'prdcs-code': productCase['prdcs-code'], order: index + 1 }));

/** The product groups of a model, one for each department. Norvane orders from these alone, without a catalogue. */
function departmentGroups(records: Records): Fields[] {
  const departmentOf = (productCase: Fields) =>
    familyLine(records.find('product', productCase['prd-code'])?.['product-family'], records).at(-1);
  return records
    .all('product-family')
    .filter((family) => family.level === 0)
    .map(({ 'id-resource': id, 'prdfa-uid': uid, name, note }) => ({
      id: uid,
      name,
      note,
      'order-model-sku': members(records.all('prd-case').filter((productCase) => departmentOf(productCase) === id)),
    }));
}

export const orderModels: Resource = {
  name: 'order-model',
  key: ['orfmd-uid'],
  ignored: ['slf-uid', 'customer-target', 'date-target'],
  sample: (records) => {
    const group = (id: number, name: string, note: string, from: number, to: number) => ({
      id,
      name,
      note,
      'order-model-sku': members(records.all('prd-case').slice(from, to)),
    });
    return [
      { 'orfmd-uid': 1, code: 'STANDARD', name: 'Commande directe', direct: true },
      {
        'orfmd-uid': 2,
        code: 'OPENING',
        name: 'Implantation',
        direct: true,
        'sku-group': [
          group(3, 'Saison', 'Rien en ce moment', 0, 0),
          group(1, 'Indispensables', 'Le fond de rayon', 0, 20),
          group(2, 'Nouveautés', 'Lancées cette année', 40, 52),
        ],
      },
      { 'orfmd-uid': 3, code: 'RETURN', name: 'Retour', direct: true },
      { 'orfmd-uid': 4, code: 'WHOLESALE', name: 'Commande par grossiste', direct: false },
    ];
  },
  relations: {
    'sku-group': {
      member: true,
      read: (model, records) =>
        model['sku-group'] ?? (clientName(records) === 'NORVANE' ? departmentGroups(records) : undefined),
    },
  },
  unknownStatus: 400,
};

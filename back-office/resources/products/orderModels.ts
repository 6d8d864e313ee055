import type { Resource } from '../resource';

export const orderModels: Resource = {
  name: 'order-model',
  key: ['orfmd-uid'],
  ignored: ['slf-uid', 'customer-target', 'date-target'],
  sample: (records) => {
    const codes = records.all('prd-case').map((productCase) => productCase['prdcs-code']);
    const group = (id: number, name: string, note: string, from: number, to: number) => ({
      id,
      name,
      note,
      'order-model-sku': codes.slice(from, to).map((code, index) => ({ 'prdcs-code': code, order: index + 1 })),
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
  relations: { 'sku-group': { member: true } },
  unknownStatus: 400,
};

/*
 * Lists product families and trademark codes by fixed rules. The order model in the address must
 * exist, but does not influence which families are offered.
 */
import { listAnswer } from '../../answers';
import { parameter } from '../../queries/queryText';
import { CUSTOMER_WITHOUT_TRADEMARKS } from '../../sample/orders';
import { familyLine } from '../products/productFamilies';
import type { Route } from '../resource';

const OFFERED_FAMILIES = ['Confitures', 'Miels et sirops'];

function trademarksOf(cmrUid: number): string[] {
  // Tested before the parity rule, which would give this customer codes too. By that rule 1001
  // gets BREVAL and PMATIN, and 1002 gets CLOSDAM.
  if (cmrUid === CUSTOMER_WITHOUT_TRADEMARKS) return [];
  return cmrUid % 2 === 1 ? ['BREVAL', 'PMATIN'] : ['CLOSDAM'];
}

/** The offer of one client firm, which takes the place of a catalogue. */
export const calvessaRoutes: Route[] = [
  {
    method: 'GET',
    path: 'calvessa-order-model/:id',
    answer: ({ part, records }) => {
      records.wanted('order-model', part('id'), 'Modèle de commande inconnu.');
      const offered = records.all('product-family').filter((family) => {
        // The last id of a family's line is its top family, so subfamilies at any depth are
        // offered along with it.
        const top = records.find('product-family', familyLine(family['id-resource'], records).at(-1));
        return OFFERED_FAMILIES.includes(String(top?.name));
      });
      // Puts upper levels before lower ones; the sort is stable, so families of one level keep
      // their order.
      return listAnswer(offered.toSorted((first, second) => Number(first.level) - Number(second.level)));
    },
  },
  {
    method: 'GET',
    path: 'calvessa-trademark',
    answer: ({ query }) => listAnswer(trademarksOf(Number(parameter(query, 'cmr-uid'))).map((code) => ({ code }))),
  },
];

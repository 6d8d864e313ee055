import { type Answer, jsonAnswer } from '../../answers';
import { toList } from '../../lists';
import { parameter, type Query } from '../../queries/queryText';
import type { Fields, Records } from '../../records';
import { FREE_DELIVERY_FROM, linesOf, modelCodeOf, numberIn } from './orderPricing';

export const HIGHEST_DISCOUNT = 20;

export const PROMPTS = {
  highDiscount: {
    id: 101,
    type: 'Question',
    prompt: 'Une remise manuelle dépasse 20\u00a0%. La conserver\u00a0? Sinon, elle sera ramenée à 20\u00a0%.',
  },
  sunday: { id: 102, type: 'Warning', prompt: 'Une livraison tombe un dimanche.' },
  manualFree: { id: 103, type: 'Information', prompt: 'Les gratuits manuels seront signalés à votre responsable.' },
  hugeQuantity: { id: 104, type: 'Error', prompt: 'Une quantité ne peut pas dépasser 9\u00a0999.' },
  smallOrder: { id: 201, type: 'Question', prompt: 'Le franco de 150 € n’est pas atteint. Valider quand même\u00a0?' },
  severalDeliveries: { id: 202, type: 'Information', prompt: 'Cette commande sera livrée en plusieurs fois.' },
};

type Prompt = (typeof PROMPTS)[keyof typeof PROMPTS];

/** The client's answer to a prompt, out of "validate-server=102-Ok;101-Yes". */
export const answerTo = ({ id }: Prompt, query: Query) =>
  parameter(query, 'validate-server')
    ?.split(';')
    .find((answer) => answer.startsWith(`${id}-`))
    ?.split('-')[1];

/** Answers with the first prompt that the client has not answered yet: prompts come one at a time. */
export function firstOpenPrompt(prompts: Prompt[], query: Query): Answer | undefined {
  const open = prompts.find((prompt) => !answerTo(prompt, query));
  return open && jsonAnswer({ resource: open }, 409);
}

const storedSubOrder = (stored: Fields, subOrder: Fields) =>
  toList(stored['sub-order']).find((former) => former['orf-id'] === subOrder['orf-id']);

/** The lines in which a member is new, or other than it is stored, and lies above the limit. */
export const linesNewlyAbove = (posted: Fields, stored: Fields, member: string, limit: number) =>
  toList(posted['sub-order']).flatMap((subOrder) =>
    linesOf(subOrder).filter((line) => {
      const former = linesOf(storedSubOrder(stored, subOrder)).find((old) => old['orfln-id'] === line['orfln-id']);
      return numberIn(line, member) > limit && numberIn(line, member) !== numberIn(former, member);
    }),
  );

/**
 * The prompts of a save. They are only about what differs from the stored order, because a validation saves first, and
 * stops at every prompt of that save.
 */
export function promptsOfSave(posted: Fields, stored: Fields): Prompt[] {
  const exceeds = (member: string, limit: number) => linesNewlyAbove(posted, stored, member, limit).length > 0;
  const isNewSunday = (subOrder: Fields) =>
    new Date(String(subOrder['delivery-date'])).getUTCDay() === 0 &&
    subOrder['delivery-date'] !== storedSubOrder(stored, subOrder)?.['delivery-date'];
  return [
    exceeds('discount3-percent', HIGHEST_DISCOUNT) && PROMPTS.highDiscount,
    toList(posted['sub-order']).some(isNewSunday) && PROMPTS.sunday,
    exceeds('free3-qty', 0) && PROMPTS.manualFree,
    (exceeds('ordered-qty', 9999) || exceeds('returned-qty', 9999)) && PROMPTS.hugeQuantity,
  ].filter((prompt) => prompt !== false);
}

export const promptsOfValidation = (order: Fields, records: Records): Prompt[] =>
  [
    numberIn(order, 'price') < FREE_DELIVERY_FROM && modelCodeOf(order, records) !== 'RETURN' && PROMPTS.smallOrder,
    toList(order['sub-order']).length > 1 && PROMPTS.severalDeliveries,
  ].filter((prompt) => prompt !== false);

import { oneOrMany } from '../../answers';
import { toList } from '../../lists';
import type { Fields, Records, ServerRecord } from '../../records';
import type { ApiRequest } from '../resource';
import { userNames } from '../users';

/** Whether it is a training: trainings and promotions are one kind of record, as registrations and agreements are. */
export const isTraining = (operation: Fields | undefined) => operation?.planning === 1;

export const operationOf = (contract: Fields, records: Records) =>
  records.find('mko-operation', `${contract['mko-dtb-id']},${contract['mko-uid']}`);

export const contractsOn = (operation: Fields, records: Records) =>
  records.all('mko-contract').filter((contract) => operationOf(contract, records) === operation);

export const freePlaces = (training: Fields, records: Records) =>
  Math.max(0, Number(training.places ?? 0) - contractsOn(training, records).length);

/** An agreement or a registration as this user gets it: with its owner's names and his own rights. */
export function seenBy({ records, me }: ApiRequest, contract: ServerRecord): ServerRecord {
  const operation = operationOf(contract, records);
  const isHis = [contract['usr-uid'], contract['usr-creator-uid']].includes(Number(me));
  return {
    ...contract,
    ...userNames(records, contract['usr-uid']),
    '@can-modify': isTraining(operation) ? operation?.['@can-modify'] : isHis,
    '@can-delete': isTraining(operation) ? operation?.['@can-delete'] : isHis && Number(contract.status) <= 4,
  };
}

/** An action, or an agreement's item, as it is sent to the client. */
export const shownItem = ({ products, ...item }: Fields, withProducts = true): Fields => ({
  ...item,
  '@rel': 'item',
  ...(withProducts && { products: oneOrMany(toList(products).map((product) => ({ ...product, '@rel': 'product' }))) }),
});

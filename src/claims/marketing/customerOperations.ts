import { changeInHistory, isEntryOfCustomer } from '../../core/lists/historyLists';
import { asList, type ListResult } from '../../core/lists/recordLists';
import { logError, toArray } from '../../core/server/envelope';
import type { ActivityAnswer } from '../../customers/activities/activityKind';
import { fewAtOnce } from './fewAtOnce';
import {
  contractId,
  type MarketingContractRecord,
  type MarketingOperationRecord,
  type OperationAction,
  operationIdOf,
} from './marketingRecords';
import {
  fetchContractItems,
  fetchCustomerMarketingOperations,
  fetchMarketingOperationItems,
} from './marketingRequests';
import { isInWindow } from './operationWindows';

type Operations = ListResult<MarketingOperationRecord>;

/** The state with which the "discover" button opens an operation's screen. */
export interface OperationOffer {
  mko: MarketingOperationRecord;
  mkoItems: OperationAction[];
}

/** The agreements of one customer; undefined when the operation has no agreement at all. */
function customerContractsNewestFirst(contracts: MarketingContractRecord[], cmrUid: string) {
  if (!contracts.some((contract) => contract['mkoct-uid'] !== undefined)) return undefined;
  return contracts
    .filter((contract) => String(contract['cmr-uid']) === cmrUid)
    .sort((one, other) => Number(other['mkoct-uid']) - Number(one['mkoct-uid']));
}

export const contractsOf = (mko: MarketingOperationRecord, cmrUid: string) =>
  customerContractsNewestFirst(toArray(mko['mko-contract']), cmrUid);

export const contractActionOptions = (actions: readonly OperationAction[], taken: readonly string[] = []) =>
  actions.map((action) => ({
    value: action['mkoit-uid'],
    label: action['mka-name'] ?? '',
    disabled: taken.includes(String(action['mkoit-uid'])),
  }));

/** What a customer can be signed up for: an operation with actions, when it is certain that he has none of them yet. */
export function offerOf(mko: MarketingOperationRecord, cmrUid: string): OperationOffer | undefined {
  const { 'mtl-actions': mkoItems = [], ...record } = mko;
  const held = (contractsOf(mko, cmrUid) ?? []).flatMap((contract) => toArray(contract.items));
  const taken = held.map((item) => String(item['mkoit-uid']));
  const options = contractActionOptions(mkoItems, taken);
  return options.length > 0 && !options.some(({ disabled }) => disabled) ? { mko: record, mkoItems } : undefined;
}

/** Reads the promotions that run now, with their actions and with the items of the customer's agreements. */
export async function readCustomerOperations(cmrUid: string): Promise<ActivityAnswer<MarketingOperationRecord>> {
  // Each operation and each agreement takes a request: the other sections of the screen need connections too.
  const inLine = fewAtOnce(4);
  let failure: Error | undefined;
  const noteFailure = (error: Error) => {
    logError(error);
    failure ??= error;
    return undefined;
  };
  const withItems = async (contract: MarketingContractRecord) => ({
    ...contract,
    items: await inLine(() => fetchContractItems(contractId(contract))).catch(noteFailure),
  });
  const completed = async (mko: MarketingOperationRecord): Promise<MarketingOperationRecord> => {
    const [actions, contracts] = await Promise.all([
      inLine(() => fetchMarketingOperationItems(mko['id-resource'], cmrUid)).catch(noteFailure),
      Promise.all((contractsOf(mko, cmrUid) ?? []).map(withItems)),
    ]);
    const areItemsKnown = contracts.every(({ items }) => items);
    return { ...mko, 'mko-contract': contracts, 'mtl-actions': areItemsKnown ? actions : undefined };
  };

  const offered = await fetchCustomerMarketingOperations(cmrUid);
  const resource = await Promise.all(offered.resource.filter(isInWindow).map(completed));
  return { ...asList(resource), failure };
}

/** Puts a new or changed agreement into the list or, without `keep`, removes a deleted one. */
function withContract(list: Operations, contract: MarketingContractRecord, keep: boolean): Operations {
  const resource = list.resource.map((mko) => {
    if (mko['id-resource'] !== operationIdOf(contract)) return mko;
    const others = toArray(mko['mko-contract']).filter((other) => contractId(other) !== contractId(contract));
    return { ...mko, 'mko-contract': keep ? [contract, ...others] : others };
  });
  return { ...list, resource };
}

/**
 * Makes the screens of the history read a customer's operations again when the user returns. Until the answer comes,
 * they show the list as `change` returns it.
 */
export function reloadStoredOperations(cmrUid: number | string, change = (list: Operations) => list): void {
  changeInHistory<MarketingOperationRecord>('mkoList', (list, entry) =>
    isEntryOfCustomer(entry, cmrUid) ? { ...change(list), forceReload: true } : list,
  );
}

export const updateContractInStoredOperations = (contract: MarketingContractRecord, keep: boolean) =>
  reloadStoredOperations(contract['cmr-uid'] ?? '', (list) => withContract(list, contract, keep));

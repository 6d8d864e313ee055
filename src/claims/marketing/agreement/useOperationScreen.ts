import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { fetchCustomer } from '../../../core/customers/customers';
import { useSavedRecord } from '../../../core/lists/listNews';
import { listOfOne, onlyRecord, savedList } from '../../../core/lists/recordLists';
import { useRead } from '../../../core/reading/useRead';
import type { CustomerRecord } from '../../../core/records/customer';
import { unlessNotFound } from '../../../core/server/failureKinds';
import { inTurn } from '../../../core/server/inTurn';
import type { HistoryEntry } from '../../../core/store/historySlice';
import { fetchUser } from '../../../core/users/userRequests';
import { asError } from '../../../core/values/asError';
import type { ContactRecord } from '../../../customers/contacts/contactRecord';
import { fetchContact } from '../../../customers/contacts/contactRequests';
import { useScrollPosition } from '../../../shell/screen/useScrollPosition';
import type { OperationOffer } from '../customerOperations';
import { useAttachedMedia } from '../documents/useAttachedMedia';
import {
  contractId,
  contractKey,
  type MarketingContractRecord,
  type MarketingOperationRecord,
  operationIdOf,
} from '../marketingRecords';
import { fetchContract, fetchMarketingOperationWithItems } from '../marketingRequests';
import { OpenAgreement } from './OpenAgreement';

export type OperationScreen = ReturnType<typeof useOperationScreen>;

/** Records from the history entry, as they were when the user left the screen. */
interface Kept {
  operation?: MarketingOperationRecord;
  contacts?: ContactRecord[];
}

const neverChanges = () => () => {};

/** Reads an agreement, once its posts from an earlier visit have ended. Undefined when the customer has no such one. */
async function readAgreement(id: string, cmrUid: string) {
  const contract = await unlessNotFound(inTurn(contractKey(id), () => fetchContract(id)));
  return contract && String(contract['cmr-uid']) === cmrUid ? new OpenAgreement(contract) : undefined;
}

/** The state of the screen. With an `offer`, `id` names an operation to sign up for; without it, an agreement. */
export function useOperationScreen(cmrUid: string, id: string, offer: OperationOffer | undefined) {
  const [{ agreement, failure }, setOutcome] = useState<{ agreement?: OpenAgreement; failure?: Error }>({});
  const [customer, setCustomer] = useSavedRecord<CustomerRecord>('customerList');
  const [kept, setKept] = useState<Kept>({});
  const [scroll, setScroll] = useState(0);
  const documents = useAttachedMedia('marketing-operation', 'documentList');
  const pictures = useAttachedMedia('promotion-contract', 'mediaList');
  const state = useSyncExternalStore(agreement?.subscribe ?? neverChanges, () => agreement?.read());
  const contract = state?.contract;

  const operationRead = useRead(offer ? id : contract && operationIdOf(contract), fetchMarketingOperationWithItems);
  const offered = useMemo(() => offer && { ...offer.mko, items: offer.mkoItems }, [offer]);
  const operation = operationRead.answer ?? kept.operation ?? offered;
  const owner = useRead(contract?.['usr-uid'], fetchUser).answer;
  const contactId = contract?.['cmrshct-uid'] && `${contract['cmrshct-dtb-id']},${contract['cmrshct-uid']}`;
  const keptContact = kept.contacts?.find((one) => one['id-resource'] === contactId);
  const contactRead = useRead(!keptContact && contactId, (key) => fetchContact(String(key)));
  const contact = contactRead.answer ?? keptContact;

  useScrollPosition(null, scroll, setScroll, operation !== undefined, 'content-main-html-element');
  // Sends typed volumes when the user leaves. They wait their turn, so the closing fields report their numbers first.
  useEffect(() => () => void agreement?.sendVolumes(), [agreement]);

  function show(opened: OpenAgreement | undefined, entry?: HistoryEntry) {
    const record = opened?.read().contract;
    const operationId = offer ? id : record && operationIdOf(record);
    setOutcome({ agreement: opened });
    if (operationId) documents.show(operationId, entry && savedList(entry.documentList));
    if (record) pictures.show(contractId(record), entry && savedList(entry.mediaList));
  }

  async function load() {
    void fetchCustomer(cmrUid).then(setCustomer);
    try {
      show(offer ? undefined : await readAgreement(id, cmrUid));
    } catch (failure) {
      setOutcome({ failure: asError(failure) });
    }
  }

  function restore(entry: HistoryEntry) {
    const saved = onlyRecord<MarketingContractRecord>(entry.mkoContractList);
    const savedCustomer = onlyRecord<CustomerRecord>(entry.customerList);
    if (savedCustomer) setCustomer(savedCustomer);
    else void fetchCustomer(cmrUid).then(setCustomer);
    setKept({
      operation: onlyRecord(entry.mkoList),
      contacts: savedList<ContactRecord>(entry.contactList)?.resource,
    });
    setScroll(Number(entry.scroll ?? 0));
    show(saved && OpenAgreement.resume(saved), entry);
  }

  const breadcrumbsState = useMemo(
    () => ({
      loaded: !failure,
      customerList: listOfOne(customer),
      contactList: listOfOne(contact),
      mkoList: listOfOne(operation),
      mkoContractList: listOfOne(contract),
      documentList: documents.complete,
      mediaList: pictures.complete,
      scroll,
    }),
    [failure, customer, contact, operation, contract, documents.complete, pictures.complete, scroll],
  );

  return {
    cmrUid,
    offer,
    agreement,
    contract,
    hasUnsavedVolumes: state?.hasUnsavedVolumes ?? false,
    /** Why the agreement could not be read. */
    failure,
    operation,
    operationRead,
    customer,
    contact,
    contactRead,
    /** The agreement's owner. Until he is read, or when that fails, only his name as the agreement holds it. */
    owner: owner ?? { 'first-name': contract?.['usr-first-name'], 'last-name': contract?.['usr-last-name'] },
    documents,
    pictures,
    history: { onFirstLoad: load, restoreFromBreadcrumb: restore, breadcrumbsState },
  };
}

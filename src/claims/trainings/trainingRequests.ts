import { fetchValueList } from '../../core/enums/valueLists';
import type { CustomerRecord } from '../../core/records/customer';
import { apiClient } from '../../core/server/apiClient';
import { resourceList } from '../../core/server/envelope';
import { createdRecord } from '../../core/server/requiredRecord';
import { buildQueryString, pathPart } from '../../core/server/urls';
import { formatIsoDay } from '../../core/values/dates';
import type { ContactRecord } from '../../customers/contacts/contactRecord';
import { ContractStatus, type MarketingContractRecord } from '../marketing/marketingRecords';
import { updateContract } from '../marketing/marketingRequests';
import type { Training } from './trainingRecords';

type QueryKeys = Record<string, string | number>;

const TRAINING_AXES = 11100;
const TRAINING_HALL = 200;
const registrationFields = '+info-n1,+info-n2,+info-n3,+info-n4,+info-n5';

async function fetchTrainings(resource: string, cmrUid: string, keys: QueryKeys): Promise<Training[]> {
  const encoded = Object.entries({ 'cmr-uid': cmrUid, ...keys }).map(([key, value]) => [
    key,
    encodeURIComponent(value),
  ]);
  return resourceList(await apiClient.apiGet(`${resource}${buildQueryString(Object.fromEntries(encoded))}`));
}

export const fetchCustomerTrainingOperations = (cmrUid: string, keys: QueryKeys = {}) =>
  fetchTrainings('mko-operation', cmrUid, keys);

/** Reads a customer's trainings for the Norvane client, which has them in a resource of its own. */
export const fetchClientTrainings = (cmrUid: string, keys: QueryKeys = {}) =>
  fetchTrainings('norvane-formation', cmrUid, keys);

/** Keeps the first record of each key, and no record without a key. */
function firstOfEach<T>(records: T[], keyOf: (record: T) => unknown): T[] {
  const seen = new Set<unknown>();
  return records.filter((record) => {
    const key = keyOf(record);
    return key && !seen.has(key) && seen.add(key);
  });
}

/** Reads the typologies of a shelf, sorted by name. `version` is in the query twice, which asks for either version. */
export async function fetchTrainingOperations(slfUid: number): Promise<Training[]> {
  const query = buildQueryString({
    planning: 1,
    status: 1,
    version: 1,
    'slf-uid': slfUid,
    sort: 'name',
    fields: 'mko-uid,name',
  });
  const trainings = resourceList<Training>(await apiClient.apiGet(`mko-operation${query}&version=3`));
  return firstOfEach(trainings, (training) => training['mko-uid']);
}

/** Reads the axes by which trainings can be filtered. */
export const fetchTrainingValueList = () => fetchValueList(TRAINING_AXES, 'name');

/** Reads the halls where trainings are held, one for each city. Upper and lower case make no difference. */
export async function fetchNonCustomerCities(): Promise<CustomerRecord[]> {
  const query = buildQueryString({
    'is-customer': 0,
    'cmrtp-uid': TRAINING_HALL,
    sort: 'city',
    fields: 'cmr-uid, city',
  });
  const halls = resourceList<CustomerRecord>(await apiClient.apiGet(`customer${query}`));
  return firstOfEach(halls, (hall) => hall.city?.toUpperCase());
}

export async function fetchRegistrations(formationId: string, cmrUid: string): Promise<MarketingContractRecord[]> {
  const query = buildQueryString({
    'marketing-operation': pathPart(formationId),
    customer: pathPart(cmrUid),
    fields: registrationFields,
  });
  return resourceList(await apiClient.apiGet(`mko-contract${query}`));
}

export async function createRegistration(
  formationId: string,
  cmrUid: string,
  contact: ContactRecord,
): Promise<MarketingContractRecord> {
  const [dtbId, mkoUid] = formationId.split(',');
  const resource = {
    '@rel': 'mko-contract',
    status: ContractStatus.Sent,
    'mko-dtb-id': dtbId,
    'mko-uid': mkoUid,
    'cmr-uid': cmrUid,
    'cmr-payee-uid': cmrUid,
    'cmr-delivered-uid': cmrUid,
    'cmrshct-dtb-id': contact['dtb-id'],
    'cmrshct-uid': contact['cmrshct-uid'],
    'to-save': true,
    'info-n2': 1,
    'info-n3': 1,
    'info-n4': 1,
    'signature-date': formatIsoDay(new Date()),
  };
  const path = `mko-contract${buildQueryString({ fields: registrationFields })}`;
  return createdRecord(await apiClient.apiPost(path, { resource }));
}

export const updateContractNote = (contract: MarketingContractRecord, note: string) =>
  updateContract({ ...contract, note });

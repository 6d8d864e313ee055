import { readCustomerInfo, saveCustomer, saveCustomerInfo } from '../../../core/customers/customers';
import { changeInHistory, isEntryOfCustomer, replaceInHistory } from '../../../core/lists/historyLists';
import { listOfOne } from '../../../core/lists/recordLists';
import type { CustomerInfoRecord, CustomerRecord, RetailerRecord } from '../../../core/records/customer';
import { changeInTurn } from '../../../core/server/changeInTurn';
import { logError, toArray } from '../../../core/server/envelope';
import { formatIsoDay } from '../../../core/values/dates';

export interface TypeOption {
  label: string;
  /** `cmrtp-uid` */
  value: number;
}

export type ChainOption = RetailerRecord & { label: string };

/** What the user chose, besides the texts. What he left alone is missing, and stays as it is stored. */
export interface DetailChoices {
  type?: TypeOption;
  /** Null for no chain. */
  chain?: ChainOption | null;
  /** "2026-03-14", or empty. */
  consentDay?: string;
}

type Relation = { '@rel': string };

/** Lays the members over the customer's relation of that kind, which keeps its others; null takes it away. */
function withRelation(relations: Relation[], rel: string, members: object | null): Relation[] {
  const old = relations.find((relation) => relation['@rel'] === rel);
  if (!members) return relations.filter((relation) => relation !== old);
  const changed = { ...old, ...members, '@rel': rel };
  return old ? relations.map((relation) => (relation === old ? changed : relation)) : [...relations, changed];
}

/** The customer as he is to be stored. The form's texts are laid over him, everything else goes back as it came. */
function changedCustomer(
  customer: CustomerRecord,
  texts: Partial<CustomerRecord>,
  { type, chain, consentDay }: DetailChoices,
  info?: CustomerInfoRecord | null,
): CustomerRecord {
  let relations = toArray(customer.resource) as Relation[];
  const changed: CustomerRecord = { ...customer, ...texts };
  if (consentDay !== undefined) {
    // The relation holds the customer's scores too, under names of its own.
    relations = withRelation(relations, 'cmr-info', { ...info, 'cmrin-d1-date': consentDay });
  }
  if (type) {
    changed['cmrtp-uid'] = type.value;
    relations = withRelation(relations, 'cmr-type', { name: type.label, 'cmrtp-uid': type.value });
  }
  if (chain !== undefined) {
    changed['cmrch-uid'] = chain?.['cmrch-uid'] ?? null;
    const members = chain && { 'cmrch-name': chain.label, 'cmrch-uid': chain['cmrch-uid'] };
    relations = withRelation(relations, 'cmr-chain', members);
  }
  return { ...changed, resource: relations as CustomerRecord['resource'] };
}

const newInfo = ({ 'cmr-uid': uid }: CustomerRecord): CustomerInfoRecord => ({
  '@rel': 'cmr-info',
  '@href': `/cmr-info/${uid}`,
  id: `cmr-info,${uid}`,
  'id-resource': String(uid),
  '@can-delete': true,
  '@can-modify': true,
  'cmr-uid': uid,
});

interface DetailsToSave {
  customer: CustomerRecord;
  /** The form's texts, for the customer as he is when it is their turn. */
  texts: (newest: CustomerRecord) => Partial<CustomerRecord>;
  choices: DetailChoices;
  /** The customer's record with the day of his consent, if he has one. */
  info?: CustomerInfoRecord | null;
}

/** Stores the consent first, then the customer, and shows both changed on every screen. */
export async function saveCustomerDetails({ customer, texts, choices, info }: DetailsToSave): Promise<void> {
  const { consentDay } = choices;
  const save = async (newest: CustomerRecord) => {
    let stored = info;
    if (consentDay !== undefined && consentDay !== formatIsoDay(info?.['d1-date'])) {
      // A record that could not be read looks like none: a new one must not take its place.
      stored = { ...(info ?? (await readCustomerInfo(newest['cmr-uid'])) ?? newInfo(newest)), 'd1-date': consentDay };
      await reported('Failed to update CMR Info Date:', saveCustomerInfo(stored));
      showInfo(stored);
    }
    const saved = changedCustomer(newest, texts(newest), choices, stored);
    await reported('Failed to save customer:', saveCustomer(saved));
    return saved;
  };
  await changeInTurn(`customer/${customer['cmr-uid']}`, customer, save, (held) =>
    replaceInHistory('customerList', held),
  );
}

const showInfo = (info: CustomerInfoRecord) =>
  changeInHistory<CustomerInfoRecord>('customerInfoList', (list, entry) =>
    isEntryOfCustomer(entry, info['cmr-uid']) ? listOfOne(info) : list,
  );

/** Says in the console what failed; the caller tells the user. */
async function reported(what: string, request: Promise<unknown>) {
  try {
    await request;
  } catch (failure) {
    console.error(what);
    logError(failure);
    throw failure;
  }
}

import { readCustomerInfo, saveCustomer, saveCustomerInfo } from '../../../core/customers/customers';
import { changeInHistory, isEntryOfCustomer, replaceInHistory } from '../../../core/lists/historyLists';
import { listOfOne } from '../../../core/lists/recordLists';
import type { CustomerInfoRecord, CustomerRecord, RetailerRecord } from '../../../core/records/customer';
import { changeInTurn } from '../../../core/server/changeInTurn';
import { logError, toArray } from '../../../core/server/envelope';
import { formatIsoDay } from '../../../core/values/dates';

export interface TypeOption {
  label: string;
  /** The `cmrtp-uid` of the type. */
  value: number;
}

export type ChainOption = RetailerRecord & { label: string };

/**
 * The user's choices in the details form, apart from texts. Those that he did not change are undefined, and stay as
 * stored.
 */
export interface DetailChoices {
  type?: TypeOption;
  /** Null when the user chose no chain. */
  chain?: ChainOption | null;
  /** The day of the customer's consent, such as "2026-03-14", or empty. */
  consentDay?: string;
}

type Relation = { '@rel': string };

/** Changes members of the customer's relation `rel`, and keeps its others. With null, removes the relation. */
function withRelation(relations: Relation[], rel: string, members: object | null): Relation[] {
  const old = relations.find((relation) => relation['@rel'] === rel);
  if (!members) return relations.filter((relation) => relation !== old);
  const changed = { ...old, ...members, '@rel': rel };
  return old ? relations.map((relation) => (relation === old ? changed : relation)) : [...relations, changed];
}

/** The customer with the form's texts and choices. Everything else goes back as it came. */
function changedCustomer(
  customer: CustomerRecord,
  texts: Partial<CustomerRecord>,
  { type, chain, consentDay }: DetailChoices,
  info?: CustomerInfoRecord | null,
): CustomerRecord {
  let relations = toArray(customer.resource) as Relation[];
  const changed: CustomerRecord = { ...customer, ...texts };
  if (consentDay !== undefined) {
    // Passes on all of `info`, because the relation also holds the customer's scores, under names of its own.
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
  /** Gives the form's texts for the newest record of the customer, once earlier changes have been saved. */
  texts: (newest: CustomerRecord) => Partial<CustomerRecord>;
  choices: DetailChoices;
  /** The record with the day of the customer's consent. Null when he has none, or when it could not be read. */
  info?: CustomerInfoRecord | null;
}

/** Saves the consent, then the customer, and updates both on every screen. */
export async function saveCustomerDetails({ customer, texts, choices, info }: DetailsToSave): Promise<void> {
  const { consentDay } = choices;
  const save = async (newest: CustomerRecord) => {
    let stored = info;
    if (consentDay !== undefined && consentDay !== formatIsoDay(info?.['d1-date'])) {
      // Reads the record again if it is missing: it may only have failed to load, and a new one must not replace it.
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

/** Logs a failed request. Telling the user is left to the caller. */
async function reported(what: string, request: Promise<unknown>) {
  try {
    await request;
  } catch (failure) {
    console.error(what);
    logError(failure);
    throw failure;
  }
}

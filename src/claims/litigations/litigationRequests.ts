import { fetchCustomerLitigations } from '../../core/customers/customerActivities';
import { addingTo } from '../../core/lists/historyLists';
import { type PageQuery, pageQueryString } from '../../core/lists/pageQuery';
import type { ListResult } from '../../core/lists/recordLists';
import { apiClient } from '../../core/server/apiClient';
import { createOnce, hasMembers } from '../../core/server/createOnce';
import { listResult, resourceList, singleRecord } from '../../core/server/envelope';
import { inTurn } from '../../core/server/inTurn';
import { createdRecord, requiredRecord } from '../../core/server/requiredRecord';
import { pathPart } from '../../core/server/urls';
import type { LitigationFields, LitigationNote, LitigationRecord, NewLitigationNote } from './litigationRecord';

export const fetchLitigations = async (query: PageQuery = {}): Promise<ListResult<LitigationRecord>> =>
  listResult(await apiClient.apiGet(`litigation${pageQueryString(query)}`));

export const fetchLitigation = async (id: string): Promise<LitigationRecord> =>
  requiredRecord(await apiClient.apiGet(`litigation/${pathPart(id)}?format=json&fields=+lit-code`));

/** Finds a record whose creation got no answer. Without a description it looks like any other of the same day. */
async function findCreated(sent: LitigationFields): Promise<LitigationRecord | undefined> {
  if (!sent['lit-note']) return undefined;
  const { resource } = await fetchCustomerLitigations<LitigationRecord>(sent['cmr-uid']);
  // Does not compare the label of the origin, because the server sets that itself.
  const { 'lit-org-type-text': _label, ...marks } = sent;
  return resource.find((litigation) => hasMembers(litigation, marks));
}

export function createLitigation(fields: LitigationFields): Promise<LitigationRecord> {
  const resource = { '@rel': 'litigation', ...fields };
  const creation = createOnce<LitigationRecord>({
    sent: resource,
    create: async () => createdRecord(await apiClient.apiPost('litigation?format=json', { resource })),
    find: () => findCreated(fields),
  });
  return addingTo('litigationList', creation);
}

export const updateLitigation = async (resource: LitigationRecord): Promise<LitigationRecord> =>
  singleRecord(
    await apiClient.apiPostRepeatable(`litigation/${pathPart(resource['id-resource'])}?format=json`, { resource }),
  ) ?? resource;

/** Deletes a claim or ticket. The server refuses this while the record has pictures. */
export const deleteLitigation = (id: string) => apiClient.apiDelete(`litigation/${pathPart(id)}/delete`);

/** Runs the requests for a claim's comments in turn, so that a user who returns finds those that were being sent. */
const inThread = <T>(id: string, task: () => Promise<T>) => inTurn(`litigation/${id}/comments`, task);

const readThread = async (id: string): Promise<LitigationNote[]> =>
  resourceList(await apiClient.apiGet(`note?context=litigation&format=json&sort=-timestamp&lit-uid=${pathPart(id)}`));

/** Reads the comments on a claim, the newest first. */
export const fetchLitigationNotes = (id: string) => inThread(id, () => readThread(id));

/** Creates a comment only once. Its timestamp tells it from another with the same words: a second try gives the same. */
export const createLitigationNote = (id: string, note: Omit<NewLitigationNote, 'context'>): Promise<LitigationNote> => {
  const resource = { ...note, context: `litigation:${id}` };
  const marks = { note: note.note, timestamp: note.timestamp, 'usr-uid': note['usr-uid'] };
  const creation = {
    sent: resource,
    create: async () => createdRecord<LitigationNote>(await apiClient.apiPost('note/?format=json', { resource })),
    find: async () => (await readThread(id)).find((comment) => hasMembers(comment, marks)),
  };
  return inThread(id, () => createOnce(creation));
};

export const updateLitigationNote = (id: string, resource: LitigationNote): Promise<LitigationNote> =>
  inThread(
    id,
    async () =>
      singleRecord(
        await apiClient.apiPostRepeatable(`note/${pathPart(resource['id-resource'])}/?format=json`, { resource }),
      ) ?? resource,
  );

export const deleteLitigationNote = (id: string, noteId: string) =>
  inThread(id, () =>
    apiClient.apiDelete(`note/${pathPart(noteId)}/delete?context=litigation:${pathPart(id)}&format=json`),
  );

import { fetchAllCustomerVisits } from '../../core/customers/customerActivities';
import { fetchCustomerNotes, type NoteRecord } from '../../core/customers/customerNotes';
import { type ListResult, withRecordFirst } from '../../core/lists/recordLists';
import type { VisitRecord } from '../../core/records/visit';
import { logError } from '../../core/server/envelope';
import { toDate } from '../../core/values/dates';

const time = ({ date }: NoteRecord) => (date ? +toDate(date) : 0);

/** Newest first; those of one moment stay in their order. */
export const newestNoteFirst = (one: NoteRecord, other: NoteRecord) => time(other) - time(one);

/** Where a note belongs among others, whatever its date. */
export const withNote = (list: ListResult<NoteRecord>, note: NoteRecord): ListResult<NoteRecord> => {
  const longer = withRecordFirst(list, note);
  return { ...longer, resource: longer.resource.sort(newestNoteFirst) };
};

/** A visit's report as a note among the customer's. It is changed on the visit alone. */
const noteOfVisit = (visit: VisitRecord): NoteRecord => ({
  '@rel': 'note',
  '@href': '',
  '@can-modify': false,
  '@can-delete': false,
  date: visit['cll-date'],
  note: visit['cll-note'] ?? null,
  'usr-uid': visit['usr-uid'],
  context: 'appointment',
  'id-resource': visit['id-resource'],
});

/** The customer's own notes among the reports of his visits. When one of the two fails, the other is there. */
export async function fetchVisitsAndNotes(
  cmrUid: string,
  slfUid: number | string,
): Promise<ListResult<NoteRecord> & { failure?: Error }> {
  const [visits, notes] = await Promise.allSettled([
    fetchAllCustomerVisits(cmrUid),
    fetchCustomerNotes(slfUid, cmrUid),
  ]);
  const failed = [visits, notes].find((read) => read.status === 'rejected');
  if (failed) logError(failed.reason);

  const reports = visits.status === 'fulfilled' ? visits.value.resource.filter((visit) => visit['cll-note']) : [];
  const ownNotes = notes.status === 'fulfilled' ? notes.value : [];
  const resource = [...reports.map(noteOfVisit), ...ownNotes.map((note) => ({ ...note, context: 'cmr-shelf' }))];
  return { resource: resource.sort(newestNoteFirst), xTotalCount: resource.length, failure: failed?.reason };
}

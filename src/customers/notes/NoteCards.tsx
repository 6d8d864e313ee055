import type { NoteRecord } from '../../core/customers/customerNotes';
import { withoutRecord, withRecordReplaced } from '../../core/lists/recordLists';
import type { ActivityCardsProps, ActivityCreationProps, ActivityProps } from '../activities/activityKind';
import { NoteList } from './NoteList';
import { NoteModal } from './NoteModal';
import { withNote } from './visitNotes';

const handlers = ({ changeList }: ActivityProps<NoteRecord>) => ({
  addNoteHandler: (note: NoteRecord) => changeList((list) => withNote(list, note)),
  updateNoteHandler: (note: NoteRecord) => changeList((list) => withRecordReplaced(list, note)),
  deleteNoteHandler: (id: string) => changeList((list) => withoutRecord(list, { 'id-resource': id })),
});

export const NoteCards = (props: ActivityCardsProps<NoteRecord>) => (
  <NoteList
    noteList={props.records}
    displayCount={props.displayCount}
    inline
    cmrUid={props.host.cmrUid}
    {...handlers(props)}
  />
);

export const NoteCreation = (props: ActivityCreationProps<NoteRecord>) => (
  <NoteModal $isOpen closeModal={props.close} cmrUid={props.host.cmrUid} {...handlers(props)} />
);

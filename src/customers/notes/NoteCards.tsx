import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import type { ActivityCardsProps, ActivityCreationProps } from '../activities/activityKind';
import { NoteList } from './NoteList';
import { NoteModal, NotePopover } from './NoteModal';
import type { NoteRecord } from './noteRequests';

export const NoteCards = (props: ActivityCardsProps<NoteRecord>) => (
  <NoteList noteList={props.records} displayCount={props.displayCount} cmrUid={props.host.cmrUid} />
);

export const NoteCreation = (props: ActivityCreationProps<NoteRecord>) => (
  <NoteModal $isOpen closeModal={props.close} cmrUid={props.host.cmrUid} />
);

/** Shows a picture when there are no notes, which the other compact sections do not. */
export function CompactNoteCards(props: ActivityCardsProps<NoteRecord>) {
  if (props.records.length > 0) return <NoteCards {...props} />;
  return <EmptyState icone={ResourceKind.Note} isSmall={props.displayCount !== undefined} />;
}

export const CompactNoteCreation = (props: ActivityCreationProps<NoteRecord>) => (
  <NotePopover $isOpen closeModal={props.close} cmrUid={props.host.cmrUid} />
);

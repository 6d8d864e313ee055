import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { draftNamed, hasDraft, useDraft } from '../../core/store/drafts';
import { formatDayMonthYear, trimSeconds } from '../../core/values/dates';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import {
  canDeleteTask,
  changedTask,
  draftsOf,
  eventLastDate,
  type TaskRecord,
  type TaskValues,
  taskType,
  taskValues,
} from '../events/agendaEvent';
import { DayField, FieldPair, FormError, TimeField } from '../events/eventFields';
import { eventTimeText } from '../events/useEventLabels';
import { TaskNoteField, TaskTypeField } from '../task-form/TaskFormFields';
import { addMinutes, minutesBetween } from '../time/dayTimes';
import { taskTimeError } from '../time/timeRules';
import {
  AuthorSection,
  EditingButtons,
  type EditingProps,
  type EventPopoverProps,
  NoteSection,
  PopoverFrame,
  ReadingButtons,
} from './PopoverFrame';

const noteDraftName = (task: TaskRecord) => `${draftsOf(task)}/note`;

/** A task at a glance; it can be changed and deleted here. A note that was typed and not saved is found again. */
export function TaskPopover({ event: task, onChange, onDelete, anchor, onClose }: EventPopoverProps<TaskRecord>) {
  const canEdit = task['@can-modify'] !== false;
  const [isEditing, setIsEditing] = useState(() => canEdit && hasDraft(noteDraftName(task)));
  const typedNote = draftNamed<string>(noteDraftName(task));

  const cancel = () => {
    typedNote.forget();
    setIsEditing(false);
  };
  const save = async (changed: TaskRecord) => {
    onClose();
    if ((await onChange(changed)) && typedNote.read() === changed.note) typedNote.forget();
  };
  const giveUp = () => {
    cancel();
    onClose();
  };

  return (
    <PopoverFrame kind="task" anchor={anchor} onClose={onClose} onEscape={giveUp}>
      {isEditing ? (
        <TaskEditing event={task} onSave={(changed) => void save(changed)} onCancel={cancel} />
      ) : (
        <>
          <TaskFacts task={task} />
          <ReadingButtons
            event={task}
            canEdit={canEdit}
            canDelete={canDeleteTask(task)}
            onEdit={() => setIsEditing(true)}
            onDeleted={() => onDelete?.(task)}
          />
        </>
      )}
    </PopoverFrame>
  );
}

function TaskFacts({ task }: { task: TaskRecord }) {
  const { t } = useTranslation();
  const { labelOf } = useAgendaEnum('ApptpName');
  const firstDay = <strong>{formatDayMonthYear(task.date)}</strong>;
  return (
    <>
      <strong>{labelOf(task['apptp-uid']) || taskType(task)?.['apptp-name']}</strong>
      {eventLastDate(task) === task.date ? (
        <section>
          {firstDay}
          <div>{eventTimeText(task)}</div>
        </section>
      ) : (
        <section>
          {firstDay} {trimSeconds(task['start-time'])}
          <div>
            → <strong>{formatDayMonthYear(eventLastDate(task))}</strong> {trimSeconds(task['end-time'])}
          </div>
        </section>
      )}
      <NoteSection label={t('task-note')} note={task.note} />
      <AuthorSection label={t('created-by')} event={task} />
    </>
  );
}

function TaskEditing({ event: task, onSave, onCancel }: EditingProps<TaskRecord>) {
  const { t } = useTranslation();
  const { labelOf } = useAgendaEnum('ApptpName');
  // What the user has not changed stays the task's own, also when that changes under the pop-up.
  const [chosen, choose] = useState<Partial<TaskValues>>({});
  const saved = taskValues(task);
  const note = useDraft(noteDraftName(task), saved.note ?? '');
  const { type, start, end } = { ...saved, ...chosen };
  const errorKey = taskTimeError({ start, end });

  // The end follows the start.
  const setStart = (moved: Date) =>
    choose({ ...chosen, start: moved, end: addMinutes(moved, Math.max(0, minutesBetween(start, end))) });
  const setEnd = (moved: Date) => choose({ ...chosen, start, end: moved });
  const save = () => onSave(changedTask(task, { ...chosen, note: note.draft }, labelOf));

  return (
    <>
      <TaskTypeField type={type} changed={(changed) => choose({ ...chosen, type: changed })} />
      <FieldPair style={{ gridTemplateColumns: 'minmax(0, 2fr) minmax(0, 1fr)' }}>
        <DayField label={t('date')} value={start} changed={setStart} />
        <TimeField label={t('beginning')} value={start} changed={setStart} />
        <DayField label={t('end-date')} value={end} changed={setEnd} />
        <TimeField label={t('end')} value={end} changed={setEnd} />
      </FieldPair>
      <FormError text={errorKey && t(errorKey)} />
      <TaskNoteField note={note.draft} changed={(text) => note.change(() => text)} />
      <EditingButtons canSave={!errorKey && type !== ''} onCancel={onCancel} onSave={save} />
    </>
  );
}

import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDraftForm } from '../../core/page/useDraftForm';
import { formatDayMonthYear, trimSeconds } from '../../core/values/dates';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import {
  canDeleteTask,
  changedTask,
  eventLastDate,
  type TaskRecord,
  type TaskValues,
  taskDraft,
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

/** The task's note that was typed and not saved, here or in the task's form. */
function useTypedNote(task: TaskRecord) {
  const { typed, change } = useDraftForm<TaskValues>(taskDraft(task), { end: () => undefined });
  return {
    note: typed.note,
    type: (note: string) => change({ note: note === (task.note ?? '') ? undefined : note }),
    /** Forgets the typed note, but not one that was typed after `sent`. */
    forget: (sent = typed.note) => change(({ note }) => ({ note: note === sent ? undefined : note })),
  };
}

/** Shows a task, which can be changed and deleted here. Opens with a note that was typed before and not saved. */
export function TaskPopover({ event: task, onChange, onDelete, anchor, onClose }: EventPopoverProps<TaskRecord>) {
  const canEdit = task['@can-modify'] !== false;
  const typed = useTypedNote(task);
  const [isEditing, setIsEditing] = useState(canEdit && typed.note !== undefined);

  const cancel = () => {
    typed.forget();
    setIsEditing(false);
  };
  const save = async (changed: TaskRecord) => {
    onClose();
    if (await onChange(changed)) typed.forget(changed.note ?? undefined);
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
  // Only what the user has changed. The rest follows the task, even when that changes while the pop-up is open.
  const [chosen, choose] = useState<Partial<TaskValues>>({});
  const saved = taskValues(task);
  const { note = saved.note ?? '', type: typeNote } = useTypedNote(task);
  const { type, start, end } = { ...saved, ...chosen };
  const errorKey = taskTimeError({ start, end });

  // Moves the end with the start.
  const setStart = (moved: Date) =>
    choose({ ...chosen, start: moved, end: addMinutes(moved, Math.max(0, minutesBetween(start, end))) });
  const setEnd = (moved: Date) => choose({ ...chosen, start, end: moved });
  const save = () => onSave(changedTask(task, { ...chosen, note }, labelOf));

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
      <TaskNoteField note={note} changed={typeNote} />
      <EditingButtons canSave={!errorKey && type !== ''} onCancel={onCancel} onSave={save} />
    </>
  );
}

import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { DeleteEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { OnceRead } from '../../controls/lists/OnceRead';
import { useDraftForm } from '../../core/page/useDraftForm';
import { useRead } from '../../core/reading/useRead';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import { useMoveOn } from '../../shell/screen/useMoveOn';
import { EventFormScreen } from '../calendar/EventFormLayout';
import {
  canDeleteTask,
  changedTask,
  type TaskRecord,
  type TaskValues,
  taskDraft,
  taskValues,
} from '../events/agendaEvent';
import { DeleteEventDialog } from '../events/DeleteEventDialog';
import { changeEvent, changeOf } from '../events/eventChanges';
import { fetchTask } from '../events/eventRequests';
import { useEventDeletion } from '../events/useEventDeletion';
import { TaskForm } from './TaskForm';

/** The screen on which a task is changed or deleted. */
export function TaskEditScreen() {
  const { t } = useTranslation();
  const { idResource } = useParams();
  const read = useRead(idResource, fetchTask, 'visitList');
  const task = read.answer;
  const deletion = useEventDeletion(task);

  const menu = (
    <MoreActionsButton>
      {(run) => <DeleteEntry disabled={!task || !canDeleteTask(task)} onClick={run(deletion.ask)} />}
    </MoreActionsButton>
  );

  return (
    <EventFormScreen kind="task" title={t('modify-task')} customActionBtns={menu}>
      <OnceRead read={read} placeholder={<ListSkeleton count={3} />}>
        {(task) => <SavedTaskForm task={task} />}
      </OnceRead>
      <DeleteEventDialog kind="task" {...deletion.question} />
    </EventFormScreen>
  );
}

function SavedTaskForm({ task }: { task: TaskRecord }) {
  const { t } = useTranslation();
  const moveOn = useMoveOn();
  const { labelOf } = useAgendaEnum('ApptpName');
  // Holds only what the user has changed. The rest follows the task, even when that changes while the form is open.
  const form = useDraftForm<TaskValues>(taskDraft(task), { end: () => moveOn() });
  const { typed } = form;
  const changed = useMemo(() => changedTask(task, typed, labelOf), [task, typed, labelOf]);

  return (
    <TaskForm
      values={{ ...taskValues(task), ...typed }}
      change={form.change}
      preview={changed}
      canModify={task['@can-modify'] !== false}
      submitText={t('save-2')}
      onSubmit={() => form.send(() => changeEvent(task, changeOf(task, changed)))}
      onCancel={form.cancel}
    />
  );
}

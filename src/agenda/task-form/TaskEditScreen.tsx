import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { DeleteEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { OnceRead } from '../../controls/lists/OnceRead';
import { runWithOverlay } from '../../core/page/overlay';
import { useRead } from '../../core/reading/useRead';
import { useDraft } from '../../core/store/drafts';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import { useMoveOn } from '../../shell/screen/useMoveOn';
import { EventFormScreen } from '../calendar/EventFormLayout';
import {
  canDeleteTask,
  changedTask,
  draftsOf,
  type TaskRecord,
  type TaskValues,
  taskValues,
} from '../events/agendaEvent';
import { DeleteEventDialog } from '../events/DeleteEventDialog';
import { changeEvent, changeOf } from '../events/eventChanges';
import { fetchTask } from '../events/eventRequests';
import { useEventDeletion } from '../events/useEventDeletion';
import { TaskForm } from './TaskForm';

/** One task, to be changed or deleted. */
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

const unchanged: Partial<TaskValues> = {};

function SavedTaskForm({ task }: { task: TaskRecord }) {
  const { t } = useTranslation();
  const moveOn = useMoveOn();
  const { labelOf } = useAgendaEnum('ApptpName');
  // What the user has not changed stays the task's own, also when that changes under the form.
  const { draft, change, forget } = useDraft(`${draftsOf(task)}/form`, unchanged);
  const changed = useMemo(() => changedTask(task, draft, labelOf), [task, draft, labelOf]);
  const end = () => {
    forget();
    moveOn();
  };

  return (
    <TaskForm
      values={{ ...taskValues(task), ...draft }}
      change={(values) => change((old) => ({ ...old, ...values }))}
      preview={changed}
      canModify={task['@can-modify'] !== false}
      submitText={t('save-2')}
      onSubmit={() =>
        runWithOverlay(async () => {
          await changeEvent(task, changeOf(task, changed));
          end();
        }, true)
      }
      onCancel={end}
    />
  );
}

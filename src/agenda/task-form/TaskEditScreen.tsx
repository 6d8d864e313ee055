import DeleteIcon from '@mui/icons-material/DeleteOutlined';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { runWithOverlay } from '../../core/page/overlay';
import { useRead } from '../../core/reading/useRead';
import { useDraft } from '../../core/store/drafts';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import { useGoBack } from '../../shell/screen/useGoBack';
import { EventFormScreen } from '../calendar/EventFormLayout';
import { eventKey, eventTimeRange, type TaskRecord, withEventTimes, withTaskType } from '../events/agendaEvent';
import { DeleteEventDialog } from '../events/DeleteEventDialog';
import { changeEvent, deleteAgendaEvent } from '../events/eventChanges';
import { fetchTask } from '../events/eventRequests';
import { TaskForm } from './TaskForm';
import type { TaskValues } from './TaskFormFields';

/** One task, to be changed or deleted. */
export function TaskEditScreen() {
  const { t } = useTranslation();
  const { idResource } = useParams();
  const { answer: task, failure, isLoading, retry } = useRead(idResource, fetchTask);
  const [isAsking, setIsAsking] = useState(false);
  const goBack = useGoBack();
  const canDelete = task !== undefined && task['@can-modify'] !== false && task['@can-delete'] !== false;

  const remove = () =>
    task &&
    runWithOverlay(async () => {
      await deleteAgendaEvent(task);
      goBack();
    }, true);

  const menu = (
    <MoreActionsButton>
      {(run) => (
        <MenuEntry
          icon={<DeleteIcon />}
          text={t('delete')}
          color="var(--action)"
          disabled={!canDelete}
          onClick={run(() => setIsAsking(true))}
        />
      )}
    </MoreActionsButton>
  );

  return (
    <EventFormScreen kind="task" title={t('modify-task')} customActionBtns={menu}>
      {task && <SavedTaskForm task={task} leave={goBack} />}
      {failure && <LoadFailure failure={failure} retry={retry} />}
      {isLoading && <ListSkeleton count={3} />}
      <DeleteEventDialog kind="task" isOpen={isAsking} close={() => setIsAsking(false)} onConfirm={remove} />
    </EventFormScreen>
  );
}

function SavedTaskForm({ task, leave }: { task: TaskRecord; leave: () => void }) {
  const { t } = useTranslation();
  const { labelOf } = useAgendaEnum('ApptpName');
  const saved = useMemo(
    (): TaskValues => ({ ...eventTimeRange(task), type: String(task['apptp-uid'] ?? ''), note: task.note ?? '' }),
    [task],
  );
  const { draft, change, forget } = useDraft(`${eventKey(task)}/form`, saved);
  const changed = { ...withEventTimes(withTaskType(task, draft.type, labelOf(draft.type)), draft), note: draft.note };
  const end = () => {
    forget();
    leave();
  };

  return (
    <TaskForm
      values={draft}
      change={(values) => change((old) => ({ ...old, ...values }))}
      preview={changed}
      canModify={task['@can-modify'] !== false}
      submitText={t('save-2')}
      onSubmit={() =>
        runWithOverlay(async () => {
          await changeEvent(task, changed);
          end();
        }, true)
      }
      onCancel={end}
    />
  );
}

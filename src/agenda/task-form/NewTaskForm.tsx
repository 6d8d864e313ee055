import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSendOnce } from '../../core/page/useSendOnce';
import { useAppSelector } from '../../core/store/appStore';
import { useDraft } from '../../core/store/drafts';
import { formatIsoDay } from '../../core/values/dates';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import { type TaskRecord, type TaskValues, withEventTimes, withTaskType } from '../events/agendaEvent';
import { addEventToBreadcrumbs } from '../events/eventHistory';
import { createTask } from '../events/eventRequests';
import { creationTime, hourFromNow } from '../time/dayTimes';
import { TaskForm } from './TaskForm';

interface NewTaskFormProps {
  day: Date;
  draftName: string;
  onCreated?: () => void;
  /** What was typed is given up by then. */
  onCancel: () => void;
}

const placeholder: TaskRecord = {
  '@rel': 'task',
  'id-resource': 'new',
  status: -1,
  date: '',
  'start-time': '',
  'end-time': '',
};

/** Creates a task. What is chosen and typed is a draft until the server has it. */
export function NewTaskForm({ day, draftName, onCreated, onCancel }: NewTaskFormProps) {
  const { t } = useTranslation();
  const usrUid = useAppSelector((state) => state.user.usrUid);
  const { options } = useAgendaEnum('ApptpName');
  const [blank, setBlank] = useState<TaskValues>(() => ({ ...hourFromNow(day), type: '' }));
  /** A page stays after a creation: its day is read again, with the new task. */
  const [creations, setCreations] = useState(0);
  const { draft, change, forget } = useDraft(draftName, blank);
  const values = { ...draft, type: draft.type || (options?.[0]?.value ?? '') };

  const end = () => {
    setCreations(creations + 1);
    onCreated?.();
  };
  const sendOnce = useSendOnce(draftName, end, true);
  const create = () =>
    sendOnce(async () => {
      const { type, start, end, note } = values;
      const fields = {
        'apptp-uid': type,
        date: formatIsoDay(start),
        'start-time': creationTime(start),
        'end-date': formatIsoDay(end),
        'end-time': creationTime(end),
        note,
      };
      addEventToBreadcrumbs(await createTask(fields, usrUid ?? ''));
      setBlank(values);
      forget();
    });

  return (
    <TaskForm
      key={creations}
      values={values}
      change={(changed) => change((old) => ({ ...old, ...changed }))}
      preview={withEventTimes(withTaskType(placeholder, '-1', t('new-task')), values)}
      submitText={t('create-task')}
      onSubmit={create}
      onCancel={() => {
        forget();
        onCancel();
      }}
    />
  );
}

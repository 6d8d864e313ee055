import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDraftForm } from '../../core/page/useDraftForm';
import { useOnChange } from '../../core/page/useOnChange';
import { useAppSelector } from '../../core/store/appStore';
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
  /** Called when the user cancels, after the typed values were dropped. */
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

/** The form that creates a task. */
export function NewTaskForm({ day, draftName, onCreated, onCancel }: NewTaskFormProps) {
  const { t } = useTranslation();
  const usrUid = useAppSelector((state) => state.user.usrUid);
  const { options } = useAgendaEnum('ApptpName');
  const [blank, setBlank] = useState<TaskValues>(() => ({ ...hourFromNow(day), type: '' }));
  /** Counts the created tasks. On a page the form stays open after each, and reads its day again to show the task. */
  const [creations, setCreations] = useState(0);
  const form = useDraftForm<TaskValues, TaskValues>(draftName, {
    end: (sent) => {
      if (!sent) return onCancel();
      setBlank(sent);
      setCreations(creations + 1);
      onCreated?.();
    },
    isNew: true,
  });
  // At midnight the form moves on to the new day, unless the user has chosen another.
  useOnChange([formatIsoDay(day)], () => {
    if (!form.typed.start && !form.typed.end) setBlank((old) => ({ ...old, ...hourFromNow(day) }));
  });
  const chosen = { ...blank, ...form.typed };
  const values = { ...chosen, type: chosen.type || (options?.[0]?.value ?? '') };

  const create = () =>
    form.send(async () => {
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
      return values;
    });

  return (
    <TaskForm
      key={creations}
      values={values}
      change={form.change}
      preview={withEventTimes(withTaskType(placeholder, '-1', t('new-task')), values)}
      submitText={t('create-task')}
      onSubmit={create}
      onCancel={form.cancel}
    />
  );
}

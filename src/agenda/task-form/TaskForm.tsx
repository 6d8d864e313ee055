import { AppButton } from '../../controls/buttons/AppButton';
import { CancelButton } from '../../controls/buttons/CancelButton';
import { EventFormLayout } from '../calendar/EventFormLayout';
import { VisitDayCalendar } from '../calendar/VisitDayCalendar';
import type { TaskRecord, TaskValues } from '../events/agendaEvent';
import { taskTimeError } from '../time/timeRules';
import { TaskFormFields } from './TaskFormFields';

interface TaskFormProps {
  values: TaskValues;
  change: (values: Partial<TaskValues>) => void;
  /** The task with the typed values, as the calendar beside the fields shows it. */
  preview: TaskRecord;
  /** False makes the form read-only. */
  canModify?: boolean;
  submitText: string;
  onSubmit: () => unknown;
  onCancel: () => void;
}

/** The fields of a task beside the calendar of its first day. */
export function TaskForm({ values, change, preview, canModify = true, submitText, onSubmit, onCancel }: TaskFormProps) {
  return (
    <EventFormLayout
      calendar={<VisitDayCalendar edited={preview} />}
      buttons={
        canModify && (
          <>
            <CancelButton onClick={onCancel} />
            <AppButton disabled={taskTimeError(values) !== undefined} onClick={onSubmit}>
              {submitText}
            </AppButton>
          </>
        )
      }
    >
      <TaskFormFields values={values} change={change} disabled={!canModify} />
    </EventFormLayout>
  );
}

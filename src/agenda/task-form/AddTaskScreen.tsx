import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { useToday } from '../../core/page/useClock';
import { parseIsoDate, toDate } from '../../core/values/dates';
import { useGoBack } from '../../shell/screen/useGoBack';
import { EventFormScreen } from '../calendar/EventFormLayout';
import { NewTaskForm } from './NewTaskForm';

/** A new task on a screen of its own, starting on the day that the address names. */
export function AddTaskScreen() {
  const { t } = useTranslation();
  const { date } = useParams();
  const today = useToday();
  const goBack = useGoBack();
  return (
    <EventFormScreen kind="task" title={t('add-task')} noBreadcrumbs noBackButtonText>
      <NewTaskForm day={parseIsoDate(date) ?? toDate(today)} draftName={`new task on ${date}`} onCancel={goBack} />
    </EventFormScreen>
  );
}

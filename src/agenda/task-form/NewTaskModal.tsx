import { useTranslation } from 'react-i18next';
import { useToday } from '../../core/page/useClock';
import { forgetDrafts } from '../../core/store/drafts';
import { toDate } from '../../core/values/dates';
import { EventFormModal } from '../calendar/EventFormLayout';
import { NewTaskForm } from './NewTaskForm';

export const NEW_TASK_DRAFT = 'new task';

/** The dialog of a new task, starting today. Closing it gives up what was typed. */
export function NewTaskModal({ closeModal }: { closeModal: () => void }) {
  const { t } = useTranslation();
  const today = useToday();
  const close = () => {
    forgetDrafts(NEW_TASK_DRAFT);
    closeModal();
  };
  return (
    <EventFormModal title={t('Task-creation')} close={close}>
      <NewTaskForm day={toDate(today)} draftName={NEW_TASK_DRAFT} onCancel={closeModal} onCreated={closeModal} />
    </EventFormModal>
  );
}

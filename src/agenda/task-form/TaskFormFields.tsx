import { useTranslation } from 'react-i18next';
import { FormInput } from '../../controls/forms/FormInput';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import type { TaskValues } from '../events/agendaEvent';
import { DayField, FIELD_MARGIN, FieldPair, FormError, TimeField } from '../events/eventFields';
import { TASK_DATE_ERROR, taskTimeError } from '../time/timeRules';

interface TextFieldProps {
  changed: (text: string) => void;
  disabled?: boolean;
}

const fieldLook = { variant: 'standard', customMargin: FIELD_MARGIN } as const;

export function TaskTypeField({ type, changed, disabled }: TextFieldProps & { type: string }) {
  const { t } = useTranslation();
  const { options = [] } = useAgendaEnum('ApptpName');
  return (
    <FormInput
      {...fieldLook}
      inputType="select"
      label={t('type')}
      options={options}
      value={type}
      disabled={disabled}
      changed={(value) => changed(String(value ?? ''))}
    />
  );
}

export function TaskNoteField({ note, ...field }: TextFieldProps & { note: string }) {
  const { t } = useTranslation();
  return (
    <FormInput
      {...fieldLook}
      {...field}
      inputType="text"
      label={t('task-note')}
      value={note}
      multiline
      rows={2}
      maxlength={2000}
    />
  );
}

interface TaskFormFieldsProps {
  values: TaskValues;
  change: (values: Partial<TaskValues>) => void;
  disabled: boolean;
}

/** The fields of a task. Unlike in its pop-up, the end does not follow the start. */
export function TaskFormFields({ values, change, disabled }: TaskFormFieldsProps) {
  const { t } = useTranslation();
  const errorKey = taskTimeError(values);
  const error = <FormError text={errorKey && t(errorKey)} />;
  const start = { value: values.start, changed: (moment: Date) => change({ start: moment }), disabled };
  const end = { value: values.end, changed: (moment: Date) => change({ end: moment }), disabled };
  return (
    <>
      <TaskTypeField type={values.type} changed={(type) => change({ type })} disabled={disabled} />
      <FieldPair>
        <DayField label={t('date')} {...start} />
        <DayField label={t('end-date')} {...end} />
      </FieldPair>
      {errorKey === TASK_DATE_ERROR && error}
      <FieldPair>
        <TimeField label={t('beginning')} {...start} />
        <TimeField label={t('end')} {...end} />
      </FieldPair>
      {errorKey !== TASK_DATE_ERROR && error}
      <TaskNoteField note={values.note ?? ''} changed={(note) => change({ note })} disabled={disabled} />
    </>
  );
}

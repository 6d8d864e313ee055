import { useState } from 'react';
import { minLength, string } from 'zod/mini';
import type { FormElements } from '../../../src/controls/forms/formValues';
import { GenericForm } from '../../../src/controls/forms/GenericForm';
import { Screen } from '../../../src/shell/screen/Screen';

const elements: FormElements = [
  { accessor: 'subject', inputType: 'text', label: 'Sujet', required: true },
  {
    accessor: 'kind',
    inputType: 'select',
    label: 'Type',
    options: [
      { value: null, label: 'Aucun' },
      { value: 2, label: 'Relance' },
    ],
  },
  { accessor: 'day', inputType: 'date', label: 'Jour', minDate: new Date(2026, 0, 1) },
  { accessor: 'hour', inputType: 'time', label: 'Heure', value: new Date(2026, 2, 14, 9, 5) },
];
const rules = { subject: string().check(minLength(1, 'Sujet obligatoire')) };

/** A form that shows the record that it submits. */
export function AppointmentForm() {
  const [record, setRecord] = useState<unknown>();
  return (
    <Screen title="Rendez-vous">
      <GenericForm elements={elements} validationObj={rules} onSubmitHandler={setRecord} submitText="Enregistrer" />
      <output>{JSON.stringify(record)}</output>
    </Screen>
  );
}

import { cleanup, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { minLength, refine, string, unknown } from 'zod/mini';
import '../../core/translator';
import { type FormElements, startingValues, submittedRecord } from './formValues';
import { GenericForm } from './GenericForm';

const submitted = vi.fn();

afterEach(() => {
  cleanup();
  vi.clearAllMocks();
});

const elements: FormElements = [
  { accessor: 'name', inputType: 'text', label: 'Nom', value: 'Léa' },
  { accessor: 'note', inputType: 'text', label: 'Note' },
  false,
];

test('a form submits its filled fields, in the format of the server', () => {
  const form: FormElements = [
    { accessor: 'day', inputType: 'date', value: new Date(2024, 4, 3) },
    { accessor: 'start', inputType: 'time', value: new Date(2024, 4, 3, 9, 5, 7) },
    { accessor: 'end', inputType: 'time' },
    { accessor: 'kind', inputType: 'select', options: [{ value: null, label: 'Tous' }] },
    { accessor: 'quantity', inputType: 'number', value: 0 },
    { accessor: 'customer', inputType: 'customer' },
    false,
  ];
  expect(submittedRecord(form, startingValues(form))).toEqual({ day: '2024-05-03', start: '09:05:00', customer: 0 });
});

test('a value that breaks a rule shows an error at its field and is not submitted', async () => {
  const rules = { note: string().check(minLength(3, 'Trop court')) };
  render(<GenericForm elements={elements} validationObj={rules} onSubmitHandler={submitted} />);
  await userEvent.type(screen.getByLabelText('Note'), 'ok{Enter}');
  await screen.findByText('Trop court');
  expect(submitted).not.toHaveBeenCalled();

  await userEvent.type(screen.getByLabelText('Note'), ' merci{Enter}');
  await waitFor(() => expect(submitted).toHaveBeenCalledWith({ name: 'Léa', note: 'ok merci' }));
});

test.each([
  ['text', 'textbox', 'Requis'],
  ['date', 'spinbutton', 'Jour'],
] as const)('a refused form leads to its first wrong field, here a %s', async (inputType, role, name) => {
  const fields: FormElements = [...elements, { accessor: 'wrong', inputType, label: 'Requis' }];
  const rules = { wrong: unknown().check(refine(Boolean)) };
  render(<GenericForm elements={fields} validationObj={rules} onSubmitHandler={submitted} />);
  const field = await screen.findByRole(role, { name });
  await userEvent.click(screen.getByRole('button', { name: 'Appliquer' }));
  await waitFor(() => expect(document.activeElement).toBe(field));
});

test('a form for changes can be submitted only after a change, and submits only the changed field', async () => {
  render(<GenericForm elements={elements} deltaMode disabledWhenUnchanged onSubmitHandler={submitted} />);
  const apply = screen.getByRole<HTMLButtonElement>('button', { name: 'Appliquer' });
  expect(apply.disabled).toBe(true);

  await userEvent.type(screen.getByLabelText('Nom'), 's');
  expect(apply.disabled).toBe(false);
  await userEvent.click(apply);
  await waitFor(() => expect(submitted).toHaveBeenCalledWith({ name: 'Léas' }));

  await userEvent.type(screen.getByLabelText('Nom'), '{Backspace}');
  expect(apply.disabled).toBe(true);
});

test('what the user typed before he left the form is submitted as a change when he comes back', async () => {
  const typed = { name: 'Zoé' };
  render(<GenericForm elements={elements} typed={typed} deltaMode disabledWhenUnchanged onSubmitHandler={submitted} />);
  await userEvent.click(await screen.findByRole('button', { name: 'Appliquer' }));
  await waitFor(() => expect(submitted).toHaveBeenCalledWith(typed));
});

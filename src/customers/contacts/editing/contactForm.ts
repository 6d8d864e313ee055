import { refine, unknown, type ZodMiniType } from 'zod/mini';
import type { FormElement } from '../../../controls/forms/formValues';
import type { InputOption } from '../../../controls/inputs/formInputProps';
import type { AppConfig } from '../../../core/config/defaultAppConfig';
import { translator } from '../../../core/translator';
import type { ContactRecord } from '../contactRecord';
import { isEmailAddress, isPhoneNumber, maxContactTextLength } from './contactFormats';

/** What a new contact starts with: a field that the user leaves out, or clears again, travels empty. */
export function emptyContact(isNorvane: boolean): Partial<ContactRecord> {
  const texts = { 'first-name': '', 'last-name': '', civility: '', phone: '', email: '', 'birth-date': '' };
  return isNorvane ? { ...texts, job: '0', 'info-n1': 1 } : { ...texts, 'cmrshctpo-uid': '' };
}

/**
 * The fields of a contact, to create or to change him.
 * @param positionKey the field that a choice of `positionOptions` is written to
 */
export function contactFormFields(
  contact: Partial<ContactRecord>,
  civilityOptions: readonly InputOption[],
  positionOptions: readonly InputOption[],
  positionKey: 'job' | 'cmrshctpo-uid',
  isNorvane: boolean,
): FormElement[] {
  const { t } = translator;
  const orNone = (options: readonly InputOption[]) => [{ label: t('no-selection'), value: null }, ...options];
  const fields: (FormElement & { accessor: keyof ContactRecord })[] = [
    { accessor: 'civility', inputType: 'select', label: t('civility'), options: orNone(civilityOptions) },
    { accessor: 'last-name', inputType: 'text', label: t('last-name'), required: true },
    { accessor: 'first-name', inputType: 'text', label: t('first-name') },
    {
      accessor: positionKey,
      inputType: 'select',
      label: t(isNorvane ? 'position' : 'level'),
      options: orNone(positionOptions),
    },
    { accessor: 'phone', inputType: 'tel', label: t('phone') },
    { accessor: 'email', inputType: 'email', label: t('email') },
    { accessor: 'birth-date', inputType: 'date', label: t('birthday'), disableFuture: true },
  ];
  if (!isNorvane) fields.splice(4, 0, { accessor: 'job', inputType: 'text', label: t('position') });
  return fields.map((field) => ({ ...field, value: contact[field.accessor] }));
}

interface Check {
  isFine: (text?: string | null) => boolean;
  /** Key of the text that says what is wrong. */
  message: string;
}

const length: Check = {
  isFine: (text) => (text ?? '').length <= maxContactTextLength,
  message: 'max-length-exceeded',
};

/** The configuration says whether e-mail addresses and telephone numbers are checked. */
const checksOf = (checksEmail: boolean, checksPhone: boolean): Record<string, Check> => ({
  'last-name': length,
  'first-name': length,
  job: length,
  ...(checksPhone && { phone: { isFine: isPhoneNumber, message: 'invalid-number' } }),
  ...(checksEmail && { email: { isFine: isEmailAddress, message: 'invalid-email' } }),
});

/** The rules of the creation form. */
export function contactValidation(checksEmail: boolean, checksPhone: boolean): Record<string, ZodMiniType> {
  const { t } = translator;
  const checks = Object.entries(checksOf(checksEmail, checksPhone));
  const rules = checks.map(([field, { isFine, message }]) => [
    field,
    unknown().check(refine((text) => isFine(text as string), t(message))),
  ]);
  const { 'last-name': short, ...others } = Object.fromEntries(rules);
  return { 'last-name': short.check(refine(Boolean, t('mandatory-field'))), ...others };
}

/** By field, the key of what is wrong with it. What the user left as it was stored never keeps him from saving. */
export function contactErrors(
  edited: ContactRecord,
  stored: ContactRecord,
  config: AppConfig['contact'],
): Record<string, string> {
  const checks = checksOf(config.EmailFormatControlled, config.PhoneNumberFormatControlled);
  const wrong = Object.entries(checks).filter(([name, { isFine }]) => {
    const field = name as 'phone';
    return edited[field] !== stored[field] && !isFine(edited[field]);
  });
  return Object.fromEntries(wrong.map(([field, { message }]) => [field, message]));
}

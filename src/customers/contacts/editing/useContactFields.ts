import { useMemo } from 'react';
import { useEnumOptions } from '../../../core/enums/enumHooks';
import type { ContactRecord } from '../contactRecord';
import { useContactPositions } from '../useContactPositions';
import { contactFormFields } from './contactForm';

/** The form fields of a contact, with the options of the select fields. */
export function useContactFields(contact: Partial<ContactRecord>) {
  const civilities = useEnumOptions('CmrshctCivility');
  const { options, accessor, isNorvane } = useContactPositions();
  return useMemo(
    () => contactFormFields(contact, civilities ?? [], options, accessor, isNorvane),
    [contact, civilities, options, accessor, isNorvane],
  );
}

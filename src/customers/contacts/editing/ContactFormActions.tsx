import type { PropsWithChildren } from 'react';
import { ButtonRow } from '../../../controls/forms/ButtonRow';
import { FormEndBar } from '../../../controls/forms/EditActionBar';

/** The buttons of a contact's form: below its fields, or with `fixed` at the bottom of the screen. */
export function ContactFormActions({ fixed, children }: PropsWithChildren<{ fixed?: boolean }>) {
  if (!fixed) return <ButtonRow style={{ margin: '1rem 0' }}>{children}</ButtonRow>;
  return <FormEndBar>{children}</FormEndBar>;
}

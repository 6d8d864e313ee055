import { styled } from '@mui/material/styles';
import type { PropsWithChildren } from 'react';
import { BarRoom, EditActionBar } from '../../../controls/forms/EditActionBar';

const Actions = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  gap: '0.5rem',
  margin: '1rem 0',
});

/** The buttons that end a contact's form: below its fields, or fixed at the bottom of the screen that it fills. */
export function ContactFormActions({ fixed, children }: PropsWithChildren<{ fixed?: boolean }>) {
  if (!fixed) return <Actions>{children}</Actions>;
  return (
    <>
      <BarRoom />
      <EditActionBar>{children}</EditActionBar>
    </>
  );
}

import { styled } from '@mui/material/styles';
import { oneLine } from '../../controls/oneLine';
import { type TypeVariant, typeStyle } from '../../core/style/typeSizes';

/** The outer box of all customer cards. */
export const CustomerCardFrame = styled('div')<{ $paddingSides?: boolean }>(({ $paddingSides }) => ({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-around',
  boxSizing: 'border-box',
  width: '100%',
  minWidth: 0,
  padding: $paddingSides ? '0 1rem' : 0,
}));

export const CustomerCardBody = styled('div')({ display: 'flex', flexDirection: 'column', minWidth: 0 });

export const CustomerCardRow = styled('div')({ display: 'flex', justifyContent: 'space-between', gap: '0.5rem' });

/** The column with the card's texts, beside the chain's logo. */
export const CustomerCardMainColumn = styled('div')({ flex: '1 1 auto', minWidth: 0 });

/** Holds the chain's logo. Leaves its room to a long address when there is no logo or it cannot be loaded. */
export const CustomerCardLogoBox = styled('div')({
  flexShrink: 0,
  '&:not(:has(img))': { flexShrink: 9999, overflow: 'hidden' },
});

export const AddressBlockRow = styled('div')({
  display: 'flex',
  justifyContent: 'space-between',
  alignItems: 'center',
  gap: '0.5rem',
  width: '100%',
});

export const CustomerCardTextColumn = styled('div')<{ $variant: TypeVariant }>(({ $variant }) => ({
  ...typeStyle($variant),
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  minWidth: 0,
  '& > *': oneLine,
}));

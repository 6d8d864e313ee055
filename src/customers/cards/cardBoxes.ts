import MoreHoriz from '@mui/icons-material/MoreHoriz';
import { styled } from '@mui/material/styles';

/** The layout that all cards of a customer share. */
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

/** The texts of the card, beside its narrow column of 50 pixels. */
export const CustomerCardMainColumn = styled('div')<{ $isRadioLabel?: boolean }>(({ theme, $isRadioLabel }) => ({
  width: $isRadioLabel ? 'calc(100vw - 130px)' : 'calc(100% - 50px)',
  [theme.breakpoints.up('sm')]: { width: 'calc(100% - 50px)' },
}));

export const CustomerCardHeaderRow = styled('div')({ display: 'flex', justifyContent: 'space-between' });

/** The options button above the chain's logo. */
export const CustomerCardSideColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'flex-end',
  flexShrink: 0,
  width: 50,
});

export const CustomerCardOptionsIcon = styled(MoreHoriz)({ color: 'var(--text-tertiary)' });

export const AddressBlockRow = styled('div')({
  display: 'flex',
  justifyContent: 'space-between',
  alignItems: 'center',
  gap: '0.5rem',
  width: '100%',
});

export const CustomerCardTextColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  minWidth: 0,
  '& > *': { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
});

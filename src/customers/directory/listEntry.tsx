import PersonAddIcon from '@mui/icons-material/PersonAddAlt';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { customerCode } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { SelectionCheckbox } from './SelectionCheckbox';

/** Opens a customer from anywhere on his entry; what else can be pressed there lies above it. */
export const EntryLink = styled(Link)({
  position: 'absolute',
  inset: 0,
  '&:focus-visible': { outline: '2px solid var(--primary)', outlineOffset: -2 },
});

export const AboveEntryLink = styled('div')({
  position: 'relative',
  zIndex: 1,
  display: 'flex',
  flexShrink: 0,
  alignItems: 'center',
});

export interface EntrySelection {
  isItemSelected?: boolean;
  /** Receives the `cmr-uid` as text. */
  handleSelect?: (cmrUid: string) => void;
}

export function EntryCheckbox({ customer, isItemSelected = false, handleSelect }: EntrySelection & CustomerProps) {
  const { t } = useTranslation();
  return (
    <SelectionCheckbox
      checked={isItemSelected}
      onChange={() => handleSelect?.(String(customer['cmr-uid']))}
      slotProps={{ input: { 'aria-label': `${t('select')} ${customer.name ?? ''}` } }}
    />
  );
}

interface CustomerProps {
  customer: CustomerRecord;
}

/** The code; a prospect has none yet. */
export function CodeLine({ customer }: CustomerProps) {
  const { t } = useTranslation();
  const config = useAppSelector((state) => state.user.config);
  if (customer.prospect) return <PersonAddIcon titleAccess={t('prospect')} sx={{ color: 'var(--text-tertiary)' }} />;
  return (
    <Typography variant="body2" noWrap sx={{ color: 'var(--text-tertiary)' }}>
      {customerCode(config, customer)}
    </Typography>
  );
}

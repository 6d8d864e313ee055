import PersonAddIcon from '@mui/icons-material/PersonAddAlt';
import { styled } from '@mui/material/styles';
import type { TFunction } from 'i18next';
import { Link } from 'react-router';
import { customerCode } from '../../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../../core/records/customer';
import { useAppSelector } from '../../../core/store/appStore';
import { CustomerActionsMenu } from './CustomerActionsMenu';
import { SelectionCheckbox } from './SelectionCheckbox';

/** A customer in a list, drawn as a card or as a row. */
export interface EntryProps {
  /** While it is missing, the entry shows its placeholder. */
  customer?: CustomerRecord;
  $divider?: boolean;
  isItemSelected?: boolean;
  /** Receives the `cmr-uid` as text. */
  handleSelect?: (cmrUid: string) => unknown;
  disableLink?: boolean;
  /** Receives the code of the customer that the user opens. */
  onOpen?: (code: string | undefined) => void;
  hideActionButton?: boolean;
}

interface PartProps extends EntryProps {
  customer: CustomerRecord;
  /** The entry looks it up once for all its parts: a page has many. */
  t: TFunction;
}

const CoveringLink = styled(Link)({
  position: 'absolute',
  inset: 0,
});

/** What can be pressed lies above the link. */
export const entryControls = { '& .check, & .menu': { position: 'relative', zIndex: 1 } } as const;

/** Opens the customer from anywhere on the entry. */
export function EntryLink({ customer, disableLink, onOpen }: PartProps) {
  const href = customer['@href'];
  if (disableLink || !href) return null;
  return <CoveringLink to={href} aria-label={customer.name} onClick={() => onOpen?.(customer.code)} />;
}

export function EntryCheckbox({ customer, isItemSelected = false, handleSelect, t }: PartProps) {
  return (
    <div className="check">
      <SelectionCheckbox
        label={`${t('select')} ${customer.name ?? ''}`}
        checked={isItemSelected}
        changed={() => handleSelect?.(String(customer['cmr-uid']))}
      />
    </div>
  );
}

export function EntryActions({ customer, hideActionButton }: PartProps) {
  if (hideActionButton) return null;
  return (
    <div className="menu" style={{ display: 'flex' }}>
      <CustomerActionsMenu customer={customer} />
    </div>
  );
}

/** The code; a prospect has none yet. */
export function CodeLine({ customer, t }: Pick<PartProps, 'customer' | 't'>) {
  const config = useAppSelector((state) => state.user.config);
  return (
    <div style={{ color: 'var(--text-tertiary)' }}>
      {customer.prospect ? <PersonAddIcon titleAccess={t('prospect')} /> : customerCode(config, customer)}
    </div>
  );
}

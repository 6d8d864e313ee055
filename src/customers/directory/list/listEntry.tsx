import PersonAddIcon from '@mui/icons-material/PersonAddAlt';
import { styled } from '@mui/material/styles';
import type { TFunction } from 'i18next';
import { Link } from 'react-router';
import { customerCode } from '../../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../../core/records/customer';
import { useAppSelector } from '../../../core/store/appStore';
import { CustomerActionsMenu } from './CustomerActionsMenu';
import { SelectionCheckbox } from './SelectionCheckbox';

/** The props of a customer in a list, which shows as a card or a row. */
export interface EntryProps {
  /** Undefined while the customer loads: the entry then shows a placeholder. */
  customer?: CustomerRecord;
  $divider?: boolean;
  isItemSelected?: boolean;
  /** Called with the `cmr-uid` as text. */
  handleSelect?: (cmrUid: string) => unknown;
  disableLink?: boolean;
  /** Called with the customer's code when the user opens him. */
  onOpen?: (code: string | undefined) => void;
  hideActionButton?: boolean;
}

interface PartProps extends EntryProps {
  customer: CustomerRecord;
  /** The translation function. The entry gets it once for all its parts, because a page has many. */
  t: TFunction;
}

const CoveringLink = styled(Link)({
  position: 'absolute',
  inset: 0,
});

/** Lifts checkbox and menu above the link that covers the entry. */
export const entryControls = { '& .check, & .menu': { position: 'relative', zIndex: 1 } } as const;

/** A link that covers the whole entry and opens the customer. */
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

/** The customer's code, or an icon for a prospect, who has none yet. */
export function CodeLine({ customer, t }: Pick<PartProps, 'customer' | 't'>) {
  const config = useAppSelector((state) => state.user.config);
  return (
    <div style={{ color: 'var(--text-tertiary)' }}>
      {customer.prospect ? <PersonAddIcon titleAccess={t('prospect')} /> : customerCode(config, customer)}
    </div>
  );
}

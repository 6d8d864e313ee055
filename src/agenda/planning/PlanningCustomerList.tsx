import ChevronLeftIcon from '@mui/icons-material/ChevronLeft';
import ProspectIcon from '@mui/icons-material/PersonAddAlt';
import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import type { PointerEvent, Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { pressable } from '../../controls/lists/pressable';
import { oneLine } from '../../controls/oneLine';
import { customerCode } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { canScheduleCustomer } from '../../customers/activities/customerRights';
import { FormError } from '../events/eventFields';

interface PlanningCustomerListProps {
  ref: Ref<HTMLDivElement>;
  customers: CustomerRecord[];
  isLoading: boolean;
  /** The customer who is being dragged, and what he is held over. */
  carried?: { customer: CustomerRecord; over: string };
  /** A temporary visit is held over the list: shows that it can be dropped there. */
  isDropReturnTarget: boolean;
  onPress: (pointer: PointerEvent, customer: CustomerRecord) => void;
  /** Called when a customer is chosen with the keyboard, which cannot drag. */
  onChoose: (customer: CustomerRecord) => void;
}

/** From this width on, names stay on one line. On a narrower screen they would end after nine letters. */
const wide = '@media (min-width: 800px)';
const narrow = '@media (max-width: 799px)';

const Column = styled('div')({
  position: 'relative',
  flex: 'none',
  width: '22.8%',
  background: 'var(--background-color)',
  '& > .cards': {
    display: 'grid',
    gridAutoRows: 'max-content',
    gap: '0.5rem',
    boxSizing: 'border-box',
    height: '100%',
    padding: '0.25rem',
    overflow: 'hidden auto',
  },
  [wide]: { '& > .cards': { padding: '0.5rem 1rem 0.5rem 0.5rem' } },
});

const Card = styled('div')({
  minWidth: 0,
  minHeight: 36,
  padding: '0.25rem',
  border: '1px solid var(--very-light-grey)',
  borderRadius: 8,
  background: '#fff',
  fontSize: '0.6875rem',
  userSelect: 'none',
  transition: 'scale 150ms ease, opacity 180ms ease, filter 180ms ease, box-shadow 150ms ease',
  '& > .minor': { ...oneLine, color: 'var(--text-tertiary)' },
  '& > strong': { display: 'block', overflow: 'hidden', textOverflow: 'ellipsis' },
  '& [role=alert]': { overflowWrap: 'anywhere', fontSize: 'inherit !important' },
  [narrow]: { '& [role=alert] svg': { display: 'none' } },
  [wide]: { padding: '0.5rem 0.75rem', fontSize: '0.875rem', '& > strong': oneLine },
});

const cardLooks = {
  // No touch scrolling: a finger on the card drags it, and the drag itself scrolls the list.
  plannable: { cursor: 'grab', touchAction: 'none' },
  lifted: { cursor: 'grabbing', touchAction: 'none', scale: 1.02, boxShadow: '0 4px 16px rgba(0, 0, 0, 0.14)' },
  away: { touchAction: 'none', opacity: 0.35, filter: 'grayscale(60%)' },
  refused: { cursor: 'not-allowed', opacity: 0.5, filter: 'grayscale(40%)' },
};

const DropTarget = styled('div')({
  position: 'absolute',
  inset: 0,
  display: 'grid',
  placeContent: 'center',
  justifyItems: 'center',
  gap: '0.5rem',
  borderRadius: 8,
  background: 'rgba(222, 235, 255, 0.85)',
  boxShadow: 'inset 0 0 0 3px rgba(59, 130, 246, 0.6)',
  fontSize: '0.875rem',
  fontWeight: 600,
  textAlign: 'center',
  pointerEvents: 'none',
  '& > svg': { width: 48, height: 48, borderRadius: '50%', background: 'var(--text-link)', color: '#fff' },
});

/** The customers who are still to be placed on the week. */
export function PlanningCustomerList(props: PlanningCustomerListProps) {
  const { ref, customers, isLoading, carried, isDropReturnTarget, onPress, onChoose } = props;
  const { t } = useTranslation();
  const config = useAppSelector((state) => state.user.config);
  const slfUid = useSelectedShelfUid();

  const renderCard = (customer: CustomerRecord) => {
    const isPlannable = canScheduleCustomer(customer, slfUid);
    const heldLook = carried?.over === 'calendar' ? 'away' : 'lifted';
    const look = !isPlannable ? 'refused' : carried?.customer === customer ? heldLook : 'plannable';
    return (
      <Card
        key={customer['cmr-uid']}
        style={cardLooks[look]}
        {...(isPlannable && {
          ...pressable((click) => click.detail === 0 && onChoose(customer)),
          onPointerDown: (pointer: PointerEvent) => onPress(pointer, customer),
        })}
      >
        <strong>{customer.name}</strong>
        {customer.prospect ? (
          <ProspectIcon titleAccess={t('prospect')} sx={{ fontSize: 26, color: 'var(--text-tertiary)' }} />
        ) : (
          <>
            <div className="minor">{customer['registered-name']}</div>
            <div className="minor">{customerCode(config, customer)}</div>
          </>
        )}
        {!isPlannable && <FormError text={t('no-visit-permission-customer')} />}
      </Card>
    );
  };

  return (
    <Column ref={ref} data-testid="customers-to-plan">
      <div className="cards" data-testid="customer-cards-list">
        {isLoading
          ? [0, 1, 2].map((place) => <Skeleton key={place} variant="rounded" height={72} />)
          : customers.map(renderCard)}
      </div>
      {isDropReturnTarget && (
        <DropTarget>
          <ChevronLeftIcon />
          {t('put-in-list')}
        </DropTarget>
      )}
    </Column>
  );
}

import { styled } from '@mui/material/styles';
import type { CustomerRecord } from '../../../core/records/customer';
import { upTo } from '../../../core/values/objects';
import { CustomerCard } from '../../cards/CustomerCard';

interface CustomerCardGridProps {
  customers: readonly CustomerRecord[];
  isLoading: boolean;
  /** Called when the user clicks a customer, before his sheet opens. */
  onConsulted: (customer: CustomerRecord) => void;
}

const PLACEHOLDERS = 24;

const Grid = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  padding: '0.5rem 0.75rem 0',
  '& > *': { display: 'flex', flexDirection: 'column', justifyContent: 'space-between' },
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: '0.5rem 1.5rem' },
}));

/** A grid of plain customer cards, in two columns on a tablet. */
export function CustomerCardGrid({ customers, isLoading, onConsulted }: CustomerCardGridProps) {
  return (
    <Grid aria-busy={isLoading}>
      {isLoading
        ? upTo(PLACEHOLDERS).map((place) => (
            <div key={place}>
              <CustomerCard $divider $paddingSides />
            </div>
          ))
        : customers.map((customer) => (
            <div key={customer['cmr-uid']} onClickCapture={() => onConsulted(customer)}>
              <CustomerCard customer={customer} $divider hideMapBtn />
            </div>
          ))}
    </Grid>
  );
}

import Divider from '@mui/material/Divider';
import Skeleton from '@mui/material/Skeleton';
import { CustomerCardFrame, CustomerCardRow } from './cardBoxes';

/** The placeholder of a customer's card while the customer loads. */
export function CustomerCardSkeleton({ $divider }: { $divider?: boolean }) {
  return (
    <>
      <CustomerCardFrame>
        <Skeleton width="60%" height={30} />
        <CustomerCardRow>
          <div style={{ width: '35%' }}>
            <Skeleton width="90%" />
            <Skeleton width="72%" />
          </div>
          <Skeleton width="40%" height={45} />
        </CustomerCardRow>
      </CustomerCardFrame>
      {$divider && <Divider />}
    </>
  );
}

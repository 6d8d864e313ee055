import { FallbackImage } from '../../controls/pictures/FallbackImage';
import type { CustomerRecord } from '../../core/records/customer';
import { useChainLogo } from './useChainLogo';

/** The logo of the customer's chain before his name; nothing without a chain. */
export function ChainLogo({ customer }: { customer: CustomerRecord }) {
  const url = useChainLogo(customer);
  if (!url) return null;
  return <FallbackImage src={url} imgNotFound={null} isLogo containerWidth="40px" containerHeight="40px" />;
}

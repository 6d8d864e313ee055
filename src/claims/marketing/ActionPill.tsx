import { Pill } from '../../controls/Pill';
import { itemOf, type MarketingContractRecord } from './marketingRecords';

/** The name of the action that an agreement subscribes. */
export function ActionPill({ mkoct }: { mkoct?: MarketingContractRecord }) {
  const name = itemOf(mkoct)?.['mka-name'];
  if (!name) return null;
  return <Pill text={name} color="#e3faf1" textColor="#0e5137" textBold />;
}

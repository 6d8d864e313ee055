import { EmptyState } from '../../../controls/lists/EmptyState';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import type { ActivityCardsProps } from '../../../customers/activities/activityKind';
import { contractsOf } from '../customerOperations';
import { contractId, type MarketingOperationRecord } from '../marketingRecords';
import { noOperationInWindow } from '../operationWindows';
import { MarketingContractCard } from './MarketingContractCard';
import { MarketingOperationAccordion } from './MarketingOperationAccordion';

/** A customer's promotions, each with his agreements on it. */
export function MarketingOperationList(props: ActivityCardsProps<MarketingOperationRecord>) {
  const { records, displayCount, host } = props;
  const { cmrUid } = host;
  const isOnOverview = displayCount !== undefined;
  // The promotions of a list that was kept over midnight may have ended.
  if (noOperationInWindow(records)) return <EmptyState icone={ResourceKind.Discount} isSmall={isOnOverview} />;

  const showOnlyFirstContract = isOnOverview && host.visit !== undefined;
  return (
    <div style={{ containerType: 'inline-size' }}>
      {records.slice(0, displayCount).map((mko) => {
        const contracts = contractsOf(mko, cmrUid) ?? [];
        return (
          <MarketingOperationAccordion
            key={mko['id-resource']}
            mko={mko}
            cmrUid={cmrUid}
            mkoctCpt={contracts.length}
            defaultExpanded={!isOnOverview}
          >
            {contracts.slice(0, showOnlyFirstContract ? 1 : undefined).map((mkoct) => (
              <MarketingContractCard key={contractId(mkoct)} mkoct={mkoct} cmrUid={cmrUid} hideName={isOnOverview} />
            ))}
          </MarketingOperationAccordion>
        );
      })}
    </div>
  );
}

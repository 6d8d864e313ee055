import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { PlanogramCard } from './PlanogramCard';
import type { PlanogramMenuProps } from './PlanogramMenu';
import type { TypedPlanogram } from './planogramRequests';

interface PlanogramListProps extends Pick<PlanogramMenuProps, 'canPlano'> {
  planogramList: TypedPlanogram[];
}

export const PlanogramList = ({ planogramList, ...rights }: PlanogramListProps) =>
  planogramList.map((planogram, index) => (
    <PlanogramCard
      key={planogram['id-resource']}
      planogram={planogram}
      $divider={index < planogramList.length - 1}
      {...rights}
    />
  ));

/** The cards of a customer's planograms, on the screens that show his activities. */
export const PlanogramCards = ({ records, displayCount, host }: ActivityCardsProps<TypedPlanogram>) => (
  <PlanogramList
    planogramList={records.slice(0, displayCount)}
    // Read from the customer: `rights.planogram` ends with a visit, while drafts can still be deleted.
    canPlano={host.customer?.['@can-plano'] === 'true'}
  />
);

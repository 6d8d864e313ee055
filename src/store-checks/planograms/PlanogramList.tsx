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

/** The planograms among a customer's other activities. */
export const PlanogramCards = ({ records, displayCount, host }: ActivityCardsProps<TypedPlanogram>) => (
  <PlanogramList
    planogramList={records.slice(0, displayCount)}
    // On a visit this right outlives the one to create.
    canPlano={host.customer?.['@can-plano'] === 'true'}
  />
);

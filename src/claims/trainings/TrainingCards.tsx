import { useIsNorvaneClient } from '../../core/config/clientMode';
import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { TrainingCardList, TrainingList } from './TrainingLists';
import type { Training } from './trainingRecords';

/** The trainings in a customer's sheet or a visit. The Norvane client has cards of its own. */
export function TrainingCards({ records, displayCount, host }: ActivityCardsProps<Training>) {
  const List = useIsNorvaneClient() ? TrainingCardList : TrainingList;
  return <List formationList={records.slice(0, displayCount)} cmrUid={host.cmrUid} />;
}

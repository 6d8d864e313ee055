import { useIsNorvaneClient } from '../../core/config/clientMode';
import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { TrainingCardList, TrainingList } from './TrainingLists';
import type { Training } from './trainingRecords';

/** The trainings of a sheet or a visit, in the cards of the user's firm. */
export function TrainingCards({ records, displayCount, host }: ActivityCardsProps<Training>) {
  const List = useIsNorvaneClient() ? TrainingCardList : TrainingList;
  return <List formationList={records.slice(0, displayCount)} cmrUid={host.cmrUid} />;
}

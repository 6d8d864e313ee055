import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { isNorvaneClient } from '../../core/config/clientMode';
import { asList } from '../../core/lists/recordLists';
import { appStore } from '../../core/store/appStore';
import { isSpanInPeriod } from '../../customers/activities/activityFilter';
import { activityKind } from '../../customers/activities/activityKind';
import { type Training, trainingFacts } from './trainingRecords';
import { fetchClientTrainings, fetchCustomerTrainingOperations } from './trainingRequests';

const isNorvane = () => isNorvaneClient(appStore.getState().user.clientName);

/** On the Norvane client's compact screens no period filters the trainings; their page has filters of its own. */
const norvaneCompact = {
  isInPeriod: undefined,
  SheetPage: lazyComponent(async () => (await import('./CustomerTrainingListScreen')).CustomerTrainingListScreen),
};

/** The trainings for which a customer's staff can be registered, as his sheet and his visits list them. */
export const trainingsActivity = activityKind<Training>({
  kind: ResourceKind.Training,
  texts: {
    title: 'trainings',
    caption: 'training-caption',
    visitCaption: 'training-caption-visit',
    page: 'training-list',
  },
  isOn: (config) => config.training.showModule,
  listName: 'formationList',
  read: async ({ cmrUid }) => {
    return asList(
      await (isNorvane() ? fetchClientTrainings(cmrUid) : fetchCustomerTrainingOperations(cmrUid, { count: 1000 })),
    );
  },
  readWhen: 'every-return',
  isInPeriod: (training, period) => {
    const { start, end } = trainingFacts(training);
    return isSpanInPeriod(period, start, end);
  },
  Cards: lazyComponent(async () => (await import('./TrainingCards')).TrainingCards),
  // A getter, because the client is known only after the sign-in, long after this object is created.
  get compact() {
    return isNorvane() ? norvaneCompact : undefined;
  },
});

import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { isDayInPeriod } from '../../customers/activities/activityFilter';
import { activityKind } from '../../customers/activities/activityKind';
import { createAndOpenPlanogram } from './createAndOpenPlanogram';
import { fetchTypedPlanograms, type TypedPlanogram } from './planogramRequests';

/** A customer's planograms, as his sheet and his visits list them. */
export const planogramsActivity = activityKind<TypedPlanogram>({
  kind: ResourceKind.Planogram,
  texts: {
    title: 'planograms',
    caption: 'planogram-caption',
    visitCaption: 'planogram-caption-visit',
    page: 'planogram-list',
  },
  isOn: (config) => config.planogrammes.showModule,
  listName: 'planogramList',
  read: ({ cmrUid }) => fetchTypedPlanograms(cmrUid),
  // The editor may have renamed, redrawn or validated one.
  readWhen: 'every-return',
  countsTotal: true,
  isInPeriod: (planogram, period) => isDayInPeriod(period, planogram.date),
  Cards: lazyComponent(async () => (await import('./PlanogramList')).PlanogramCards),
  creation: {
    text: 'add-plano',
    // A planogram belongs to a shelf.
    isAllowed: ({ rights, slfUid }) => rights.planogram && slfUid !== undefined,
    create: createAndOpenPlanogram,
  },
});

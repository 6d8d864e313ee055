import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { fetchCustomerLitigations } from '../../core/customers/customerActivities';
import { activityKind } from '../../customers/activities/activityKind';
import { isDayInPeriod, statusGroups } from '../../shell/activityFilter';
import { type LitigationRecord, litigationStatusGroups } from './litigationRecord';

const { ongoing, finished } = litigationStatusGroups;

/** What a customer has complained about. */
export const litigationsActivity = activityKind<LitigationRecord>({
  name: 'litigations',
  kind: ResourceKind.Litigation,
  texts: {
    title: 'litigations',
    caption: 'litigation-caption',
    visitCaption: 'litigation-caption-visit',
    page: 'litigation-list',
  },
  isOn: (config) => config.litigation.showModule,
  listName: 'litigationList',
  read: ({ cmrUid, isCompact }) => fetchCustomerLitigations(cmrUid, '', isCompact ? 1000 : 150),
  readWhen: 'first-display',
  isInPeriod: (litigation, period) => isDayInPeriod(period, litigation['lit-start-date']),
  groups: { all: 'all', choices: statusGroups<LitigationRecord>('lit-status', { ongoing, finished }) },
  Cards: lazyComponent(async () => (await import('./cards/LitigationList')).LitigationSummaryCards),
  compact: {
    Cards: lazyComponent(async () => (await import('./cards/LitigationList')).LitigationCards),
  },
});

import { type PropsWithChildren, type ReactNode, Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import type { ActivityKind } from './activityKind';
import type { Activities } from './useActivities';

interface ActivityRecordsProps {
  activities: Activities;
  kind: ActivityKind;
  /** The number of records that the cards (`children`) will show. */
  count: number;
  isOnOverview?: boolean;
  /** Shown when there are no records, in place of the kind's picture and text. */
  empty?: ReactNode;
}

/** Shows the cards of one kind of activity, or in their place placeholders, an error, or that there are none. */
export function ActivityRecords(props: PropsWithChildren<ActivityRecordsProps>) {
  const { activities, kind, count, isOnOverview, empty, children } = props;
  const { t } = useTranslation();
  const { list, isLoading, failure } = activities.listOf(kind.name);
  if (kind.needsShelf && activities.host.slfUid === undefined) {
    return <EmptyState icone={kind.kind} label={t('choose-a-shelf')} isSmall={isOnOverview} />;
  }
  const placeholders = <ListSkeleton count={isOnOverview ? 2 : 10} />;
  if (isLoading && !list) return placeholders;
  const hasCards = count > 0 || (kind.drawsEmpty && !failure);
  return (
    <>
      {failure && <LoadFailure failure={failure} retry={() => activities.read(kind)} />}
      {hasCards && <Suspense fallback={placeholders}>{children}</Suspense>}
      {!hasCards && !failure && (empty ?? <EmptyState icone={kind.kind} isSmall={isOnOverview} />)}
    </>
  );
}

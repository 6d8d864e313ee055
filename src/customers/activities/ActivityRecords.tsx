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
  /** How many records the cards, which are the children, have to show. */
  count: number;
  isOnOverview?: boolean;
  /** Says that there is none, in place of the kind's picture with its text. */
  empty?: ReactNode;
}

/** The cards of one kind, or what stands in for them: placeholders, what failed, or that there is none. */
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

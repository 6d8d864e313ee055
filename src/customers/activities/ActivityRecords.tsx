import { type PropsWithChildren, Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import type { ActivityKind } from './activityKind';
import type { ActivityList } from './useActivities';

interface ActivityRecordsProps {
  kind: ActivityKind;
  state: ActivityList;
  /** Reads the list again after a failure. */
  retry: () => unknown;
  /** How many records the cards, which are the children, have to show. */
  count: number;
  isOnOverview?: boolean;
}

/** The cards of one kind, or what stands in for them: placeholders, what failed, or that there is none. */
export function ActivityRecords(props: PropsWithChildren<ActivityRecordsProps>) {
  const { kind, state, retry, count, isOnOverview, children } = props;
  const { t } = useTranslation();
  const hasShelf = useSelectedShelfUid() !== undefined;
  if (kind.needsShelf && !hasShelf) {
    return <EmptyState icone={kind.kind} label={t('choose-a-shelf')} isSmall={isOnOverview} />;
  }
  const placeholders = <ListSkeleton count={isOnOverview ? 2 : 10} />;
  if (state.isLoading && !state.list) return placeholders;
  return (
    <>
      {state.failure && <LoadFailure failure={state.failure} retry={retry} />}
      {count > 0 && <Suspense fallback={placeholders}>{children}</Suspense>}
      {count === 0 && !state.failure && <EmptyState icone={kind.kind} isSmall={isOnOverview} />}
    </>
  );
}

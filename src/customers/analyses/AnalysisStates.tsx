/*
 * Fills the place of an analysis that has no data to show. `NoAnalysis` picks one of three
 * displays from the state of the read, and the skeleton also serves alone as a fallback while code
 * loads.
 */
import Skeleton from '@mui/material/Skeleton';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import type { ResourceKind } from '../../controls/pictures/recordKinds';
import type { ReadState } from '../../core/reading/useRead';
import { upTo } from '../../core/values/objects';

const PLACEHOLDER_ROWS = upTo(13);

export const AnalysisSkeleton = () => (
  <div aria-busy style={{ display: 'grid', gap: '0.5rem', overflow: 'hidden' }}>
    {PLACEHOLDER_ROWS.map((row) => (
      <Skeleton key={row} variant="rounded" height={40} />
    ))}
  </div>
);

interface NoAnalysisProps {
  read: ReadState;
  kind: ResourceKind;
}

/** Shown in place of an analysis that is loading, has failed or is empty. */
export function NoAnalysis({ read: { isLoading, failure, retry }, kind }: NoAnalysisProps) {
  const { t } = useTranslation();
  // Loading comes first: as long as it lasts, the skeleton shows even if `failure` is set. Only a
  // finished read without a failure counts as empty.
  if (isLoading) return <AnalysisSkeleton />;
  return failure ? <LoadFailure failure={failure} retry={retry} /> : <EmptyState label={t('no-data')} icone={kind} />;
}

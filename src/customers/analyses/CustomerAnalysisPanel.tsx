/*
 * Shows one of two analyses, visit coverage or turnover, above the bar for planning visits. Each
 * analysis reads its own answer and hands it to a table or chart, or to `NoAnalysis` while there
 * is nothing to show. The planning selection lives in the panel, because the ticks in the coverage
 * table and the count in the bar must agree.
 */
import { styled } from '@mui/material/styles';
import { Suspense, useState } from 'react';
import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useRead } from '../../core/reading/useRead';
import { PlanningBar } from '../directory/PlanningBar';
import { type PlanningSelection, usePlanningSelection } from '../directory/usePlanningSelection';
import { AnalysisSkeleton, NoAnalysis } from './AnalysisStates';
import { AnalysisViewSwitch, type TurnoverView } from './AnalysisViewSwitch';
import { fetchOrderAnalysis, fetchVisitCoverage } from './analysisRequests';
import { TurnoverTable } from './TurnoverTable';
import { VisitCoverageTable } from './VisitCoverageTable';

/**
 * Keeps the chart library out of the panel's own code: it is fetched when the graph is first
 * drawn, and the `Suspense` in `Turnover` covers the wait.
 */
const TurnoverChart = lazyComponent(async () => (await import('./TurnoverChart')).TurnoverChart);

/** Gives the table the remaining height, so that only its rows scroll. */
const Panel = styled('div')({
  display: 'flex',
  flex: '1 1 auto',
  flexDirection: 'column',
  gap: '0.5rem',
  minHeight: 0,
  padding: '0.5rem',
});

/** An analysis tab of the customers screen. Reads its data again at each display. */
export function CustomerAnalysisPanel({ tab }: { tab: 'visitsCoverage' | 'turnover' }) {
  const selection = usePlanningSelection();
  return (
    <Panel>
      {tab === 'turnover' ? <Turnover /> : <Coverage selection={selection} />}
      <PlanningBar count={selection.selected.length} cancel={selection.clear} isBelow />
    </Panel>
  );
}

function Coverage(props: { selection: PlanningSelection }) {
  const read = useRead('coverage', fetchVisitCoverage);
  // Covers loading, a failure and an answer without rows. The table must not mount earlier,
  // because it copies the rows into its state at its first render.
  if (!Array.isArray(read.answer?.['call-by-customer'])) return <NoAnalysis read={read} kind={ResourceKind.Client} />;
  return <VisitCoverageTable data={read.answer} {...props} />;
}

function Turnover() {
  const read = useRead('turnover', fetchOrderAnalysis);
  const [view, setView] = useState<TurnoverView>('table');
  // Rows and months come from the same answer, so switching the view does not read again. An empty
  // list of rows still gives a table, while an empty list of months gives `NoAnalysis`.
  const rows = read.answer?.['ca-by-customer'];
  const months = read.answer?.['ca-total-by-month']?.['data-by-month'];
  const nothing = <NoAnalysis read={read} kind={ResourceKind.Client} />;
  return (
    <>
      <AnalysisViewSwitch chart={view} setChart={setView} />
      {view === 'table' && (Array.isArray(rows) ? <TurnoverTable data={rows} /> : nothing)}
      <Suspense fallback={<AnalysisSkeleton />}>
        {view === 'chartMonth' && (months?.length ? <TurnoverChart months={months} /> : nothing)}
      </Suspense>
    </>
  );
}

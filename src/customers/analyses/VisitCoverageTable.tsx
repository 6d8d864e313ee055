/*
 * Shows the share of visited customers as a score and, below it, a table with the visits of each
 * customer. The table keeps its own copy of the rows, so that a visit planned from a row's menu
 * appears at once as the next visit without another read. The ticks are not kept here: they come
 * from the planning selection of the caller, and the header checkbox is derived from them.
 */
import { styled } from '@mui/material/styles';
import { memo, useCallback, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { VisitRecord } from '../../core/records/visit';
import { formatCurrency } from '../../core/values/amounts';
import { SelectionCheckbox } from '../directory/list/SelectionCheckbox';
import type { PlanningSelection } from '../directory/usePlanningSelection';
import { ScoreCard } from '../scores/ScoreCards';
import {
  type CoverageRow,
  rowCustomerUid,
  type VisitCoverage,
  visitCoverageRate,
  withNextVisit,
} from './analysisRecords';
import { type AnalysisColumn, AnalysisTable, AnalysisTableRow, Cell } from './table/AnalysisTable';
import { ActionsCell, CustomerCell, RateCell } from './table/analysisCells';
import { useRowSort } from './table/useRowSort';

interface VisitCoverageTableProps {
  data: VisitCoverage;
  selection: PlanningSelection;
}

const ScorePlace = styled('div')({
  flexShrink: 0,
  border: '1px solid var(--divider)',
  borderRadius: 5,
  '@media (min-width: 600px)': { alignSelf: 'flex-end', width: 'max(20%, 16rem)' },
  // Hidden on a phone held sideways, which needs its height for the rows.
  '@media (max-height: 480px)': { display: 'none' },
});

/**
 * A table of how often each customer was visited and when the next visit is. Ticked customers are selected for the
 * planning.
 */
export function VisitCoverageTable({ data, selection }: VisitCoverageTableProps) {
  const { t } = useTranslation();
  // `data` counts only at the first render. From then on these rows are the ones shown, and
  // `showVisit` changes them.
  const [customers, setCustomers] = useState(data['call-by-customer'] ?? []);
  const rows = useRowSort(customers, { field: 'R/T', kind: 'rate' });
  // The update works on the old rows it is given, so the callback needs no dependencies and stays
  // the same function, which the memoized lines rely on. `withNextVisit` also returns the rows of
  // other customers as the same objects.
  const showVisit = useCallback((visit: VisitRecord) => setCustomers((old) => withNextVisit(old, visit)), []);
  // Three visited customers out of four give 75. It can be computed from `data` rather than from
  // the changed rows, because planning a visit alters `next-call` but not the `last-call` that is
  // counted.
  const [percent] = useMemo(() => visitCoverageRate(data), [data]);

  // Rows without a customer have an empty uid and no checkbox. They are left out here, as
  // otherwise ticking every box could never make the header checkbox checked.
  const cmrUids = useMemo(() => rows.shown.map(({ row }) => rowCustomerUid(row)).filter(Boolean), [rows.shown]);
  // Holds uids as text, like `rowCustomerUid` returns them. A number would not be found, since a
  // `Set` tells 7 from "7".
  const selected = new Set(selection.selected);
  // Counts only customers in this table, as the selection may hold others. With 40 uids, 40 ticked
  // gives a checked header box, 12 an indeterminate one and 0 an empty one. The test for more than
  // 0 keeps a table without customers from appearing checked, where 0 equals 0.
  const ticked = cmrUids.filter((cmrUid) => selected.has(cmrUid)).length;

  // The columns together fit an upright tablet, with the menu of each row.
  const columns: AnalysisColumn<CoverageRow>[] = [
    { field: 'code', kind: 'text', width: 58, label: t('code') },
    { field: 'name', kind: 'text', width: 58, label: t('name') },
    { field: 'city', kind: 'text', width: 56, label: t('city') },
    { field: 'cmr-type.name', kind: 'text', width: 84, label: t('banner') },
    { field: 'R', kind: 'amount', width: 38, label: 'R' },
    { field: 'T', kind: 'amount', width: 38, label: 'T' },
    { field: 'R/T', kind: 'rate', width: 82, label: '% R/T' },
    { field: 'last-call', kind: 'date', width: 98, label: t('last-visit') },
    { field: 'next-call', kind: 'date', width: 98, label: t('next-visit') },
  ];
  const score = {
    name: t('blanket'),
    unit: '%',
    scorePercent: percent,
    compValue: customers.length,
    scoreColor: 'red',
    valueColor: 'var(--primary-color)',
  };

  return (
    <>
      <ScorePlace>
        <ScoreCard score={score} valueText={formatCurrency(percent, 2, 2, true)} />
      </ScorePlace>
      <AnalysisTable
        label={t('visits-coverage')}
        groups={[
          [t('customer'), 5],
          [t('visits'), 5],
        ]}
        columns={columns}
        selectAll={
          <SelectionCheckbox
            label={t('select-all')}
            checked={ticked > 0 && ticked === cmrUids.length}
            indeterminate={ticked > 0 && ticked < cmrUids.length}
            changed={(isSelected) => selection.toggleAll(cmrUids, isSelected)}
          />
        }
        rows={rows}
        maxHeight="70dvh"
      >
        {(row, { place, rank }) => (
          <CoverageLine
            key={place}
            {...{ row, rank, showVisit }}
            isSelected={selected.has(rowCustomerUid(row))}
            toggle={selection.toggle}
          />
        )}
      </AnalysisTable>
    </>
  );
}

interface CoverageLineProps {
  row: CoverageRow;
  rank: number;
  isSelected: boolean;
  toggle: PlanningSelection['toggle'];
  showVisit: (visit: VisitRecord) => void;
}

/**
 * Draws ten cells to match the header groups of 5 + 5: the checkbox, a customer cell over the four
 * columns from code to banner, and five figures. A late customer is marked by the background of
 * the rate. The line is redrawn only when one of its props changes, so the props should keep their
 * identity between renders.
 */
const CoverageLine = memo(({ row, rank, isSelected, toggle, showVisit }: CoverageLineProps) => {
  const cmrUid = rowCustomerUid(row);
  return (
    <AnalysisTableRow rank={rank} isSelected={isSelected}>
      <Cell>
        {cmrUid && (
          <SelectionCheckbox label={row.name ?? cmrUid} checked={isSelected} changed={() => void toggle(cmrUid)} />
        )}
      </Cell>
      <CustomerCell row={row} span={4} detail={[row.code, row['cmr-type.name']].filter(Boolean).join(',')} />
      <Cell kind="figure">{row.R}</Cell>
      <Cell kind="figure">{row.T}</Cell>
      <RateCell rate={row['R/T']} style={row['is-late'] ? { background: 'var(--fall-bg)' } : undefined} />
      <Cell kind="figure">{row['last-call']}</Cell>
      <Cell kind="figure">{row['next-call']}</Cell>
      <ActionsCell row={row} onVisitCreated={showVisit} />
    </AnalysisTableRow>
  );
});

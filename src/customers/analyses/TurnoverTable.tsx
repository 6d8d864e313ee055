/*
 * Lists the turnover of each customer in a sortable table with grouped headers. `useRowSort`
 * orders the rows, `AnalysisTable` draws the headers and calls back for each row, and
 * `TurnoverLine` fills in the cells. Columns, header groups and cells are declared separately and
 * must keep the same order and number.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { formatCurrency } from '../../core/values/amounts';
import { figureOf, type TurnoverRow } from './analysisRecords';
import { type AnalysisColumn, AnalysisTable, AnalysisTableRow, Cell } from './table/AnalysisTable';
import { ActionsCell, CustomerCell, RateCell } from './table/analysisCells';
import { useRowSort } from './table/useRowSort';

const RISE = { color: 'var(--rise-text)', background: 'var(--rise-bg)' };
const FALL = { color: 'var(--fall-text)', background: 'var(--fall-bg)' };

/** A table of what each customer bought this year and this month, compared with the year before. */
export function TurnoverTable({ data }: { data: TurnoverRow[] }) {
  const { t } = useTranslation();
  const rows = useRowSort(data, { field: 'name', kind: 'text' });
  // The header groups span 3 + 3 + 1 + 1 + 3 = 11 columns, as many as are listed here. A row
  // matches them with a customer cell over three columns and eight figures; its actions cell comes
  // on top. Adding a column means changing all three places. Two columns bear the same label for
  // the year before, and only their groups tell them apart.
  const columns: AnalysisColumn<TurnoverRow>[] = [
    { field: 'name', kind: 'text', width: 80, label: t('name') },
    { field: 'city', kind: 'text', width: 75, label: t('city') },
    { field: 'cmr-type.name', kind: 'text', width: 75, label: t('type') },
    { field: 'ca-year-n', kind: 'amount', width: 110, label: `${t('year')} N` },
    { field: 'ca-year-n1', kind: 'amount', width: 110, label: `${t('year')} N-1` },
    { field: 'ca-year-evol', kind: 'rate', width: 95, label: `${t('Evolution')} (%)` },
    { field: 'ca-total-year-n1', kind: 'amount', width: 110, label: `${t('year')} N-1` },
    { field: 'ca-total-year-evol', kind: 'rate', width: 126, label: '(%)' },
    { field: 'ca-month-n', kind: 'amount', width: 100, label: t('mois N') },
    { field: 'ca-month-n1', kind: 'amount', width: 100, label: `${t('mois N')}-1` },
    { field: 'ca-month-evol', kind: 'rate', width: 95, label: `${t('evolution')} (%)` },
  ];
  return (
    <AnalysisTable
      label={t('turnover')}
      groups={[
        [t('customer'), 3],
        [t('turnover-over-the-period'), 3],
        [t('total-turnover'), 1],
        [t('evolution-of-turnover'), 1],
        [t('turnover-month'), 3],
      ]}
      columns={columns}
      rows={rows}
      maxHeight="75dvh"
    >
      {(row, { place, rank }) => <TurnoverLine key={place} row={row} rank={rank} />}
    </AnalysisTable>
  );
}

/**
 * Memoized, so that a new render of the table redraws only the lines whose row or rank has
 * changed.
 */
const TurnoverLine = memo(({ row, rank }: { row: TurnoverRow; rank: number }) => {
  // A missing or unreadable amount is shown as a formatted 0, not as a blank.
  const amount = (field: keyof TurnoverRow) => formatCurrency(figureOf(row[field]) ?? 0);
  // Colours an evolution by its sign: 4.5 gets `RISE` and -3 gets `FALL`, while 0 and a missing
  // value stay plain. The evolution of the month takes over only the text colour, without the
  // background.
  const look = (field: keyof TurnoverRow) => {
    const evolution = figureOf(row[field]);
    return evolution ? (evolution > 0 ? RISE : FALL) : undefined;
  };
  return (
    <AnalysisTableRow rank={rank}>
      <CustomerCell row={row} span={3} detail={row['cmr-type.name']} />
      <Cell kind="figure">
        <strong>{amount('ca-year-n')}</strong>
      </Cell>
      <Cell kind="figure">{amount('ca-year-n1')}</Cell>
      <RateCell rate={row['ca-year-evol']} style={look('ca-year-evol')} />
      <Cell kind="figure">{amount('ca-total-year-n1')}</Cell>
      <RateCell rate={row['ca-total-year-evol']} style={look('ca-total-year-evol')} />
      <Cell kind="figure">{amount('ca-month-n')}</Cell>
      <Cell kind="figure">{amount('ca-month-n1')}</Cell>
      <RateCell rate={row['ca-month-evol']} style={{ color: look('ca-month-evol')?.color }} />
      <ActionsCell row={row} />
    </AnalysisTableRow>
  );
});

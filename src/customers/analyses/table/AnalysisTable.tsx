// biome-ignore-all lint/a11y/useSemanticElements: the rows of a real table cannot be placed one by one
// biome-ignore-all lint/a11y/useFocusableInteractive: the keyboard goes to the buttons within the cells

import ArrowIcon from '@mui/icons-material/ArrowUpward';
import { styled } from '@mui/material/styles';
import { type ReactElement, type ReactNode, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Virtualizer } from 'virtua';
import { useIsLargeUp } from '../../../controls/breakpoints';
import { TouchableRows } from '../../../controls/cards/TouchableRows';
import { oneLine } from '../../../controls/oneLine';
import type { SortableColumn } from './rowSort';
import type { SortedRows } from './useRowSort';

export interface AnalysisColumn<Row> extends SortableColumn<Row> {
  label: string;
  /** The minimum width in pixels. Columns share the remaining width in proportion to it. */
  width: number;
}

interface AnalysisTableProps<Row> {
  label: string;
  /** The titles in the upper line of the header, each with the number of columns below it. */
  groups: [title: string, columns: number][];
  columns: AnalysisColumn<Row>[];
  /** The header of a first column with checkboxes. Leave out when there is none. */
  selectAll?: ReactElement;
  rows: SortedRows<Row>;
  maxHeight: string;
  /** Renders a row as an `AnalysisTableRow`, with `place` as its key. */
  children: (row: Row, at: { place: number; rank: number }) => ReactElement;
}

const GROUPS_HEIGHT = 40;
const COLUMNS_HEIGHT = 48;
const HEADER_ROWS = 2;
const ROW_HEIGHT = 68;
const BUTTON_WIDTH = 44;

const Frame = styled('div')({
  minHeight: 0,
  overflow: 'auto',
  overflowAnchor: 'none',
  border: '1px solid var(--divider)',
  borderRadius: 5,
  background: '#fff',
  fontSize: '0.8125rem',
  // Styles the cells from the frame, because a styled component for each cell would slow down fast scrolling.
  '& [role=row]': {
    display: 'grid',
    gridTemplateColumns: 'var(--columns)',
    alignItems: 'center',
    boxSizing: 'border-box',
  },
  '& .line': { height: ROW_HEIGHT, borderBottom: '1px solid var(--divider)' },
  '@media (hover: hover)': { '& .line:hover': { background: '#f7f7f7' } },
  '& .line[data-selected=true]': { background: 'var(--blue-selection)' },
  '& .figure': { ...oneLine, padding: '0 0.5rem', textAlign: 'end', fontVariantNumeric: 'tabular-nums' },
  '& .figure > span': { display: 'inline-block', padding: '0.375rem', marginRight: '-0.375rem', borderRadius: 3 },
  '& .customer > *': {
    display: 'block',
    padding: '0.375rem 0.5rem',
    color: 'var(--text-secondary)',
    textDecoration: 'none',
  },
  '& .customer > * > *': { ...oneLine, display: 'block' },
  '& .customer strong': { fontSize: '0.875rem', color: 'var(--primary)' },
  '& .actions': { display: 'flex', justifyContent: 'flex-end' },
});

const Header = styled('div')({
  position: 'sticky',
  top: 0,
  zIndex: 1,
  background: 'var(--backcolor-total)',
  fontSize: '0.75rem',
  fontWeight: 600,
  '& [role=row]': { alignItems: 'stretch' },
  '& .group': { display: 'grid', placeItems: 'center', textAlign: 'center', boxShadow: 'inset -1px -1px 0 #fff' },
  '& button': {
    display: 'flex',
    alignItems: 'center',
    gap: 2,
    width: '100%',
    height: '100%',
    padding: '0 0.5rem',
    border: 0,
    background: 'none',
    color: 'inherit',
    font: 'inherit',
    textAlign: 'start',
    cursor: 'pointer',
  },
  '& button.figures': { flexDirection: 'row-reverse', textAlign: 'end' },
  '& svg': { fontSize: '0.875rem' },
  '& [aria-sort=descending] svg': { transform: 'rotate(180deg)' },
});

/** A sortable table for a whole sector. Renders only the rows near the visible part, under a fixed header. */
export function AnalysisTable<Row>(props: AnalysisTableProps<Row>) {
  const { label, groups, columns, selectAll, rows, maxHeight, children } = props;
  const { t } = useTranslation();
  const frame = useRef<HTMLDivElement>(null);

  const tracks = columns.map(({ width }) => `minmax(${width}px, ${width}fr)`).join(' ');
  // A wide screen has a second button in each row, for a new visit. On others it is an entry of the row's menu.
  const actionsWidth = (useIsLargeUp() ? 2 : 1) * BUTTON_WIDTH;
  const ends = (selectAll ? BUTTON_WIDTH : 0) + actionsWidth;
  const layout = {
    '--columns': `${selectAll ? `${BUTTON_WIDTH}px` : ''} ${tracks} ${actionsWidth}px`,
    minWidth: columns.reduce((sum, { width }) => sum + width, ends),
  };
  const sortBy = (column: AnalysisColumn<Row>) => {
    rows.sortBy(column);
    frame.current?.scrollTo({ top: 0 });
  };

  return (
    <Frame ref={frame} style={{ maxHeight }}>
      <div role="table" aria-label={label} aria-rowcount={rows.shown.length + HEADER_ROWS} style={layout}>
        <Header role="rowgroup">
          <div role="row" aria-rowindex={1} style={{ height: GROUPS_HEIGHT }}>
            {groups.map(([title, span]) => (
              <div
                key={title}
                role="columnheader"
                aria-colspan={span}
                className="group"
                style={{ gridColumn: `span ${span}` }}
              >
                {title}
              </div>
            ))}
          </div>
          <div role="row" aria-rowindex={2} style={{ height: COLUMNS_HEIGHT }}>
            {selectAll && <div role="columnheader">{selectAll}</div>}
            {columns.map((column) => {
              const sort = rows.sortedBy?.field === column.field ? rows.sortedBy : undefined;
              return (
                <div
                  key={column.field}
                  role="columnheader"
                  aria-sort={sort && (sort.isDescending ? 'descending' : 'ascending')}
                >
                  <button
                    type="button"
                    className={column.kind === 'text' ? undefined : 'figures'}
                    onClick={() => sortBy(column)}
                  >
                    {column.label}
                    {sort && <ArrowIcon />}
                  </button>
                </div>
              );
            })}
            <div role="columnheader" aria-label={t('more-actions')} />
          </div>
        </Header>
        <Virtualizer
          as={TouchableRows}
          scrollRef={frame}
          data={rows.shown}
          itemSize={ROW_HEIGHT}
          startMargin={GROUPS_HEIGHT + COLUMNS_HEIGHT}
        >
          {({ row, place }, rank) => children(row, { place, rank })}
        </Virtualizer>
      </div>
    </Frame>
  );
}

interface AnalysisTableRowProps {
  /** The row's place in the sorted table, from 0. */
  rank: number;
  isSelected?: boolean;
  children: ReactNode;
}

export const AnalysisTableRow = ({ rank, isSelected, children }: AnalysisTableRowProps) => (
  <div role="row" className="line" aria-rowindex={HEADER_ROWS + rank + 1} data-selected={isSelected}>
    {children}
  </div>
);

export const Cell = ({ kind, span, children }: { kind?: string; span?: number; children?: ReactNode }) => (
  <div role="cell" className={kind} aria-colspan={span} style={span ? { gridColumn: `span ${span}` } : undefined}>
    {children}
  </div>
);

import { styled } from '@mui/material/styles';
import { type MouseEvent, memo } from 'react';
import { useTranslation } from 'react-i18next';
import { tintUnderMouse } from '../../../controls/lists/underMouse';
import { fewLines } from '../../../controls/oneLine';
import { rowText } from '../../../core/rowText';
import { shallowEqual } from '../../../core/values/objects';
import type { CheckedProduct, Measures } from '../../collections/collectionRecords';
import { CollectionLineImage } from '../../collections/lines/CollectionLineImage';
import { LineFacts, LineName, type LineProps, Trademark } from '../../collections/lines/lineParts';
import { useOpenCheck, useShownLine } from '../../collections/open/useOpenCheck';
import { FlagChips } from '../FlagChips';
import type { ColumnTemplate, TableOptions } from './columns';

/**
 * The height of a row in pixels. All rows are equally high, so that a position in the table means the same line at
 * every return.
 */
export const ROW_HEIGHT = 88;
export const HEADER_HEIGHT = 40;

/** A row of the table, which sets the columns. */
const Row = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'var(--columns)',
  // Rows and cells get their sizes from the table, so that a new one causes no layout but its own.
  contain: 'strict',
  boxSizing: 'border-box',
  height: ROW_HEIGHT,
  borderBottom: '1px solid var(--divider)',
  background: '#fff',
  color: 'var(--text-primary)',
  fontSize: '0.875rem',
  WebkitTapHighlightColor: 'transparent',
  WebkitTouchCallout: 'none',
  ...tintUnderMouse,
});

const Cell = styled('div')({
  contain: 'size layout',
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  minWidth: 0,
  padding: '0 0.5rem',
  textAlign: 'center',
});

const ProductCell = styled(Cell)({
  position: 'sticky',
  left: 0,
  zIndex: 2,
  alignItems: 'stretch',
  borderRight: '1px solid var(--divider)',
  background: 'inherit',
  textAlign: 'start',
});

const ProductButton = styled('button')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  height: '100%',
  padding: 0,
  border: 0,
  background: 'none',
  font: 'inherit',
  textAlign: 'start',
  cursor: 'pointer',
  [theme.breakpoints.between('sm', 800)]: { '& .name': { ...fewLines(2), whiteSpace: 'normal' } },
  // The name is cut last: a phone gives it the lines of trademark and flags.
  [theme.breakpoints.down('sm')]: {
    fontSize: '0.75rem',
    '& .name': { ...fewLines(4), whiteSpace: 'normal' },
    '& .facts': { fontSize: '0.6875rem' },
    '& .facts ~ *, & .facts > :not(:first-of-type)': { display: 'none' },
  },
}));

export const CollectionColumnHeaders = memo(({ template }: { template: readonly ColumnTemplate[] }) => {
  const { t } = useTranslation();
  return (
    <Row
      role="row"
      aria-rowindex={1}
      style={{ position: 'sticky', top: 0, zIndex: 3, height: HEADER_HEIGHT, background: '#fff', fontWeight: 600 }}
    >
      <ProductCell role="columnheader">{t('product')}</ProductCell>
      {template.map(({ name }) => (
        <Cell key={name} role="columnheader">
          {t(name)}
        </Cell>
      ))}
    </Row>
  );
});

const Product = memo(({ line, number }: LineProps & { number: number }) => (
  <ProductButton type="button">
    <CollectionLineImage line={line} size="row" number={number} />
    <span style={{ display: 'grid', gap: 2, minWidth: 0 }}>
      <LineName className="name">{line['prd-name']}</LineName>
      <LineFacts className="facts">
        <span>{line['prd-code']}</span>
        <Trademark line={line} />
      </LineFacts>
      <FlagChips line={line} />
    </span>
  </ProductButton>
));

interface CollectionTableLineProps {
  product: CheckedProduct;
  /** The line's place along the shelf; `rank` is its place among the rows that show. Both count from 0. */
  index: number;
  rank: number;
  template: readonly ColumnTemplate[];
  options: TableOptions;
  canEdit: boolean;
  openLine: (index: number) => void;
}

const keepFromRow = (event: MouseEvent) => event.stopPropagation();

type LineCellProps = LineProps & { column: ColumnTemplate } & Pick<
    CollectionTableLineProps,
    'product' | 'options' | 'canEdit'
  >;

const showsTheSame = ({ line: before, ...others }: LineCellProps, { line, ...now }: LineCellProps) =>
  shallowEqual(others, now) &&
  (['value1', 'value5', ...now.column.measures] as const).every((measure) => before[measure] === line[measure]);

const LineCell = memo(({ column, line, options, canEdit }: LineCellProps) => {
  const check = useOpenCheck();
  const edit = (change: Measures) => check.edit(line['prd-code'], change);
  return (
    <Cell role="cell" onClick={canEdit && !column.isText ? keepFromRow : undefined}>
      <column.Cell label={rowText(column.name)} {...{ line, canEdit, edit, options }} />
    </Cell>
  );
}, showsTheSame);

/** One row of the table. Reads its own line, so that a change of it re-renders no other row. */
export const CollectionTableLine = memo((props: CollectionTableLineProps) => {
  const { product, index, template, options, canEdit } = props;
  const line = useShownLine(props);
  return (
    <Row
      role="row"
      aria-rowindex={props.rank + 2}
      style={{ position: 'absolute', inset: `${props.rank * ROW_HEIGHT}px 0 auto` }}
      onClick={() => props.openLine(index)}
    >
      <ProductCell role="rowheader">
        <Product line={product} number={index + 1} />
      </ProductCell>
      {template.map((column) => (
        <LineCell key={column.name} {...{ column, product, line, options, canEdit }} />
      ))}
    </Row>
  );
});

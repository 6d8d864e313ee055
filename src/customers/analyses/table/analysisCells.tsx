import type { CSSProperties } from 'react';
import { Link } from 'react-router';
import type { CustomerRecord } from '../../../core/records/customer';
import { pathPart } from '../../../core/server/urls';
import { formatCurrency } from '../../../core/values/amounts';
import { CustomerActionsMenu, type CustomerActionsMenuProps } from '../../directory/list/CustomerActionsMenu';
import { type AnalysisRow, figureOf, rowCustomerUid } from '../analysisRecords';
import { Cell } from './AnalysisTable';

/** The cell with the row's customer, linked to his sheet. `detail` is the third line. */
export function CustomerCell({ row, span, detail }: { row: AnalysisRow; span: number; detail?: string }) {
  const cmrUid = rowCustomerUid(row);
  const lines = (
    <>
      <strong>{row.name}</strong>
      <span>{[row.city, row.zip].filter(Boolean).join(', ')}</span>
      <span>{detail}</span>
    </>
  );
  return (
    <Cell kind="customer" span={span}>
      {cmrUid ? <Link to={`/customer/${pathPart(cmrUid)}`}>{lines}</Link> : <div>{lines}</div>}
    </Cell>
  );
}

export function RateCell({ rate, style }: { rate: unknown; style?: CSSProperties }) {
  const percent = figureOf(rate);
  return (
    <Cell kind="figure">
      <span style={style}>{percent === undefined ? '—' : `${formatCurrency(percent, 2, 2, true)} %`}</span>
    </Cell>
  );
}

export function ActionsCell({ row, ...menu }: { row: AnalysisRow } & Pick<CustomerActionsMenuProps, 'onVisitCreated'>) {
  const { name, code, city, zip } = row;
  const customer: CustomerRecord = { 'cmr-uid': Number(rowCustomerUid(row)), name, code, city, zip };
  return (
    <Cell kind="actions">
      <CustomerActionsMenu {...menu} customer={customer} isSketch disabled={!rowCustomerUid(row)} />
    </Cell>
  );
}

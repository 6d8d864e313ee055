import ExpandIcon from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { fewLines, oneLine } from '../../../controls/oneLine';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { useRead } from '../../../core/reading/useRead';
import { formatCurrency } from '../../../core/values/amounts';
import { NoAnalysis } from '../AnalysisStates';
import type { MonthlyAmounts } from '../analysisRecords';
import { fetchCustomerOrderAnalysis } from '../analysisRequests';
import { monthName } from '../monthName';
import { MONTHS, newestYear, salesOfMonth } from './monthlySales';

/** The width of the column with the categories. On a phone, leaves the months the larger part of the frame. */
const salesFirstColumnWidth = 'min(250px, 40cqw)';
const salesMonthColumnWidth = 160;

const Frame = styled('div')({
  containerType: 'inline-size',
  maxHeight: 'calc(100dvh - var(--header-height) - 1rem)',
  overflow: 'auto',
  borderRadius: 8,
  background: '#fff',
});

const Table = styled('table')({
  width: `calc(${salesFirstColumnWidth} + ${MONTHS.length * salesMonthColumnWidth}px)`,
  minWidth: '100%',
  tableLayout: 'fixed',
  borderSpacing: 0,
  fontSize: '0.875rem',
  '& th, & td': {
    ...oneLine,
    boxSizing: 'border-box',
    padding: '0.5rem 1rem',
    borderBottom: '1px solid var(--divider)',
    textAlign: 'end',
  },
  '& thead tr': { position: 'sticky', top: 0, zIndex: 2, height: 44, background: '#fff' },
  '& tr > :first-of-type:is(th[scope=row], .corner)': {
    position: 'sticky',
    left: 0,
    zIndex: 1,
    width: salesFirstColumnWidth,
    padding: 0,
    borderRight: '1px solid var(--divider)',
    background: '#fff',
    fontWeight: 'inherit',
    textAlign: 'start',
  },
});

const CategoryButton = styled('button')({
  display: 'flex',
  alignItems: 'center',
  width: '100%',
  minHeight: 52,
  padding: '0 0.25rem',
  border: 0,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  cursor: 'pointer',
  '& > span': oneLine,
  '& > svg': { fontSize: '1.25rem' },
  '&[aria-expanded=true] > svg': { transform: 'rotate(90deg)' },
});

const SubCategoryName = styled('div')({
  ...fewLines(2),
  padding: '0 0.25rem 0 1.5rem',
  whiteSpace: 'normal',
});

/** A table of what one customer bought, by category and month, compared with the year before. */
export function SalesAnalysisTable({ cmrUid }: { cmrUid: number | string }) {
  const { t } = useTranslation();
  const read = useRead(cmrUid, fetchCustomerOrderAnalysis);
  const year = read.answer && newestYear(read.answer);
  if (!read.answer || !year) return <NoAnalysis read={read} kind={ResourceKind.TableDataSharing} />;

  return (
    <Frame>
      <Table aria-label={t('analyseCA')}>
        <thead>
          <tr>
            <td className="corner" />
            {MONTHS.map((month) => (
              <th key={month} scope="col">
                {monthName(month - 1).slice(0, 3)}-{String(year).slice(2)}
              </th>
            ))}
          </tr>
        </thead>
        {Object.entries(read.answer).map(([name, subCategories]) => (
          <Category key={name} {...{ name, subCategories, year }} />
        ))}
      </Table>
    </Frame>
  );
}

function Category({
  name,
  subCategories,
  year,
}: {
  name: string;
  subCategories: Record<string, MonthlyAmounts>;
  year: number;
}) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <tbody>
      <tr style={{ fontWeight: 700 }}>
        <th scope="row">
          <CategoryButton type="button" title={name} aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
            <ExpandIcon />
            <span>{name}</span>
          </CategoryButton>
        </th>
        <MonthCells of={Object.values(subCategories)} year={year} />
      </tr>
      {isOpen &&
        Object.entries(subCategories).map(([subCategory, amounts]) => (
          <tr key={subCategory}>
            <th scope="row">
              <SubCategoryName title={subCategory}>{subCategory}</SubCategoryName>
            </th>
            <MonthCells of={[amounts]} year={year} />
          </tr>
        ))}
    </tbody>
  );
}

function differenceColour(difference: number) {
  if (difference === 0) return 'var(--primary)';
  return difference > 0 ? 'var(--sales-more)' : 'var(--sales-less)';
}

const MonthCells = ({ of, year }: { of: MonthlyAmounts[]; year: number }) =>
  MONTHS.map((month) => {
    const { amount, difference } = salesOfMonth(of, year, month);
    return (
      <td key={month}>
        {formatCurrency(amount, 2, 2)}
        <div style={{ color: differenceColour(difference) }}>
          ({difference > 0 && '+'}
          {formatCurrency(difference, 2, 2)})
        </div>
      </td>
    );
  });

import type { TFunction } from 'i18next';
import type { ReactNode } from 'react';
import { EmptyText } from '../../../controls/EmptyText';
import type { CustomerRecord } from '../../../core/records/customer';
import { useAppSelector } from '../../../core/store/appStore';
import { formatCurrency } from '../../../core/values/amounts';
import { CustomerFigure } from './CustomerFigure';
import { isFigure } from './customerFigures';

interface LabelledValueProps {
  /** The grid area on the card. */
  area: 'kind' | 'sales' | 'score';
  label?: ReactNode;
  children: ReactNode;
}

export const LabelledValue = ({ area, label, children }: LabelledValueProps) => (
  <div className={area}>
    <div className="label">{label}</div>
    {children}
  </div>
);

/**
 * A customer's results: the visits made of those planned, or turnover and store score. For a prospect, who has none
 * yet, missing values are left out.
 */
export function CustomerAchievements({ customer, t }: { customer: CustomerRecord; t: TFunction }) {
  const hasScore = useAppSelector((state) => state.user.config.perfectStore.showModule);
  const { prospect, ca, 'ca-1': lastYear, 'shelf-length': score, R, T, RT } = customer;

  if (isFigure(RT)) {
    return (
      !prospect && (
        <div className="sales">
          {R}/{T} ({Number(RT).toFixed(1)}%)
        </div>
      )
    );
  }
  const empty = !prospect && <EmptyText />;
  return (
    <>
      <LabelledValue area="sales" label={!prospect && t('turnover')}>
        <div>{ca ? <strong>{formatCurrency(ca)}</strong> : empty}</div>
        <div>{lastYear ? `${formatCurrency(lastYear)} N-1` : empty}</div>
      </LabelledValue>
      {hasScore && (
        <LabelledValue area="score" label={!prospect && t('store-score')}>
          {isFigure(score) ? <CustomerFigure value={score} unit={t('points')} /> : empty}
        </LabelledValue>
      )}
    </>
  );
}

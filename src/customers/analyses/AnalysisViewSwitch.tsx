import { useTranslation } from 'react-i18next';
import { SelectableChip } from '../../controls/buttons/SelectableChip';

export type TurnoverView = 'table' | 'chartMonth';

export function AnalysisViewSwitch({
  chart,
  setChart,
}: {
  chart: TurnoverView;
  setChart: (view: TurnoverView) => void;
}) {
  const { t } = useTranslation();
  const choice = (view: TurnoverView) => ({
    selected: chart === view,
    onClick: () => setChart(view),
    noMarginRight: true,
  });
  return (
    <div style={{ display: 'flex', flexShrink: 0, padding: '0.25rem 0' }}>
      <SelectableChip text={t('list')} customBorderRadius="3px 0 0 3px" {...choice('table')} />
      <SelectableChip text={t('graph')} customBorderRadius="0 3px 3px 0" {...choice('chartMonth')} />
    </div>
  );
}

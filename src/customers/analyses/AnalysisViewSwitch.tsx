/*
 * Lets the user switch between the list and the graph of the turnover; the caller holds the chosen
 * view.
 */
import { useTranslation } from 'react-i18next';
import { ChipPair } from '../../controls/buttons/ChipPair';

export type TurnoverView = 'table' | 'chartMonth';

interface AnalysisViewSwitchProps {
  chart: TurnoverView;
  setChart: (view: TurnoverView) => void;
}

export function AnalysisViewSwitch({ chart, setChart }: AnalysisViewSwitchProps) {
  const { t } = useTranslation();
  // `as const` keeps each value a literal of `TurnoverView`; widened to `string`, they would no
  // longer match what `setChart` accepts.
  const choices = [
    { value: 'table', text: t('list') },
    { value: 'chartMonth', text: t('graph') },
  ] as const;
  return (
    <div style={{ flexShrink: 0, padding: '0.25rem 0' }}>
      <ChipPair choices={choices} chosen={chart} choose={setChart} />
    </div>
  );
}

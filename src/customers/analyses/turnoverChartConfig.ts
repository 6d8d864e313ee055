import type { ChartConfiguration, ChartDataset, TooltipItem } from 'chart.js';
import { translator } from '../../core/translator';
import { formatCurrency } from '../../core/values/amounts';
import { figureOf, type TurnoverMonth } from './analysisRecords';
import { monthName } from './monthName';

/** The number of ticks on both axes, equal so that they stand side by side. */
const TICKS = 6;

/** The range of the right axis, in whole steps, because rounded labels would not match their ticks. */
function evolutionRange(evolutions: number[]) {
  const steps = TICKS - 1;
  const min = Math.floor(Math.min(...evolutions));
  return { min, max: min + steps * Math.max(1, Math.ceil((Math.max(...evolutions) - min) / steps)) };
}

/** Colours and font of the chart. Passed as values, because a canvas cannot read CSS variables. */
export interface ChartLook {
  text: string;
  columns: string;
  line: string;
  font: { family: string; size: number };
}

/**
 * The chart's configuration: the columns of this year's months in front of last year's, and the evolution as a line.
 */
export function turnoverChartConfig(months: TurnoverMonth[], look: ChartLook): ChartConfiguration<'bar' | 'line'> {
  const { t } = translator;
  const { text: color, font } = look;
  const currencySign = formatCurrency(0, 0, 0).replace(/[\d\s]/g, '') || '€';
  const figures = (field: keyof TurnoverMonth) => months.map((month) => figureOf(month[field]) ?? null);
  const evolutions = figures('evol-month');
  const known = evolutions.filter((evolution) => evolution !== null);
  const title = (text: string) => ({ display: true, text, color, font });
  const whole = (value: number | string) => formatCurrency(Number(value), 0, 0, true);

  const columns = (name: string, field: keyof TurnoverMonth, width: number, fill: string): ChartDataset<'bar'> => ({
    label: `${t('turnover-month')} ${name}`,
    data: figures(field),
    yAxisID: 'amount',
    grouped: false,
    categoryPercentage: 1,
    barPercentage: width,
    backgroundColor: fill,
    order: 1,
  });
  const line: ChartDataset<'line'> = {
    type: 'line',
    label: t('variation'),
    data: evolutions,
    yAxisID: 'evolution',
    cubicInterpolationMode: 'monotone',
    borderColor: look.line,
    backgroundColor: look.line,
    pointRadius: 4,
    clip: false,
  };
  const tip = ({ datasetIndex, raw }: TooltipItem<'bar' | 'line'>) => {
    const series = ['turnover-month-N', 'turnover-month-N-1'][datasetIndex];
    return series
      ? `${t(series)} : ${formatCurrency(Number(raw))}`
      : `${t('variation')}: ${formatCurrency(Number(raw), 0, 2, true)} %`;
  };
  const bySeries = (one: { datasetIndex?: number }, other: { datasetIndex?: number }) =>
    (one.datasetIndex ?? 0) - (other.datasetIndex ?? 0);

  return {
    type: 'bar',
    data: {
      labels: months.map(({ month }) => monthName(Number(month) - 1)),
      datasets: [
        columns('N', 'ca-month-current-year', 0.7, look.columns),
        columns('N-1', 'ca-month-previous-year', 0.9, `${look.columns}66`),
        ...(known.length > 0 ? [line] : []),
      ],
    },
    options: {
      maintainAspectRatio: false,
      interaction: { mode: 'index', intersect: false },
      scales: {
        x: { grid: { display: false }, ticks: { color, font } },
        amount: {
          min: 0,
          title: title(t('turnover')),
          ticks: { color, font, count: TICKS, callback: (value) => `${whole(value)}  ${currencySign}` },
        },
        ...(known.length > 0 && {
          evolution: {
            position: 'right',
            ...evolutionRange(known),
            title: title(t('variation')),
            grid: { display: false },
            ticks: {
              color,
              font,
              count: TICKS,
              mirror: true,
              z: 1,
              showLabelBackdrop: true,
              callback: (value) => `${whole(value)} %`,
            },
          },
        }),
      },
      plugins: {
        legend: {
          position: 'bottom',
          labels: { color, font: { ...font, weight: 'bold' }, boxWidth: 16, sort: bySeries },
        },
        tooltip: {
          titleFont: font,
          bodyFont: font,
          filter: ({ raw }) => raw !== null,
          itemSort: bySeries,
          callbacks: { label: tip },
        },
      },
    },
  };
}

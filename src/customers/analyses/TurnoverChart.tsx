import { keyframes, styled } from '@mui/material/styles';
import {
  BarController,
  BarElement,
  CategoryScale,
  Chart,
  Legend,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  Tooltip,
} from 'chart.js';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import type { TurnoverMonth } from './analysisRecords';
import { turnoverChartConfig } from './turnoverChartConfig';

Chart.register(
  BarController,
  BarElement,
  CategoryScale,
  Legend,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  Tooltip,
);

const Frame = styled('div')({
  boxSizing: 'border-box',
  height: '70dvh',
  minHeight: 0,
  marginTop: '1.25rem',
  padding: '0.5rem',
  overflow: 'auto hidden',
  borderRadius: 5,
  background: '#fff',
  animation: `${keyframes({ from: { opacity: 0 } })} 1s 0.1s both`,
});

/** The sector's turnover, month by month. Load it lazily: it brings the chart library. */
export function TurnoverChart({ months }: { months: TurnoverMonth[] }) {
  const { t } = useTranslation();
  const canvas = useRef<HTMLCanvasElement>(null);
  const size = useIsTablet() ? 14 : 11;

  useEffect(() => {
    if (!canvas.current) return;
    const style = getComputedStyle(canvas.current);
    const token = (name: string) => style.getPropertyValue(name).trim();
    const colours = { text: token('--text-primary'), columns: token('--orders-color'), line: token('--secondary') };
    const config = turnoverChartConfig(months, { ...colours, font: { family: style.fontFamily, size } });
    const chart = new Chart(canvas.current, config);
    return () => chart.destroy();
  }, [months, size]);

  return (
    <Frame tabIndex={0}>
      {/* Twelve months need more than a phone's width. */}
      <div id="chartdiv" style={{ position: 'relative', minWidth: '30rem', height: '100%' }}>
        <canvas ref={canvas} role="img" aria-label={`${t('graph')} : ${t('turnover')}`} />
      </div>
    </Frame>
  );
}

/*
 * Draws the turnover by month on a canvas with Chart.js. React renders only the frame and the
 * canvas; an effect then reads the colours and font from the page's styles, has
 * `turnoverChartConfig` build the configuration and creates the chart. New months or another font
 * size destroy the chart and build a new one.
 */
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

// Chart.js knows only the parts registered here. A chart type or scale that the configuration uses
// but that is absent from this list makes the chart fail when it is created.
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

/** A chart of the sector's turnover by month. Load it lazily, because it needs the large chart library. */
export function TurnoverChart({ months }: { months: TurnoverMonth[] }) {
  const { t } = useTranslation();
  const canvas = useRef<HTMLCanvasElement>(null);
  const size = useIsTablet() ? 14 : 11;

  useEffect(() => {
    if (!canvas.current) return;
    // A canvas cannot resolve `var(--…)`, so the computed values are passed on. They are trimmed
    // because a custom property may keep the space after its colon.
    const style = getComputedStyle(canvas.current);
    const token = (name: string) => style.getPropertyValue(name).trim();
    const colours = { text: token('--text-primary'), columns: token('--orders-color'), line: token('--secondary') };
    const config = turnoverChartConfig(months, { ...colours, font: { family: style.fontFamily, size } });
    const chart = new Chart(canvas.current, config);
    // Chart.js refuses a second chart on a canvas that is still in use, so the old one must go
    // before the effect runs again.
    return () => chart.destroy();
  }, [months, size]);

  return (
    <Frame tabIndex={0}>
      {/* Scrolls sideways on a phone, which is too narrow for twelve months. */}
      <div id="chartdiv" style={{ position: 'relative', minWidth: '30rem', height: '100%' }}>
        <canvas ref={canvas} role="img" aria-label={`${t('graph')} : ${t('turnover')}`} />
      </div>
    </Frame>
  );
}

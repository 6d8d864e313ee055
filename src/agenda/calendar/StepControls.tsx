/*
 * Draws the toolbar buttons that step through a calendar and reports the clicks to its parent. It
 * holds no date itself: the parent receives a direction, works out the new day or week and renders
 * again.
 */
import ChevronLeftIcon from '@mui/icons-material/ChevronLeft';
import ChevronRightIcon from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';

/** A button of a calendar's toolbar: 2rem high to the eye, 44 pixels to the finger. */
export const ToolbarButton = styled(ButtonBase)({
  flex: 'none',
  minWidth: '2.5rem',
  height: '2rem',
  margin: '6px 0',
  padding: '0 0.5rem',
  border: '1px solid var(--divider)',
  borderRadius: 3,
  background: '#fff',
  font: 'inherit',
  fontSize: '0.875rem',
  fontWeight: 600,
  '&::after': { content: '""', position: 'absolute', inset: '-7px -3px' },
  '&:hover': { filter: 'brightness(0.96)' },
});

interface StepControlsProps {
  /**
   * Only selects the translation keys of the labels: `week` gives `previous-week` and `next-week`.
   */
  unit: 'day' | 'week';
  onToday: () => void;
  /**
   * Receives -1 for back and 1 for forward, counted in whole units, so the caller must multiply by
   * seven days for a week.
   */
  onStep: (steps: 1 | -1) => void;
}

/** The buttons "Today", back and forward, by one day or one week. */
export function StepControls({ unit, onToday, onStep }: StepControlsProps) {
  const { t } = useTranslation();
  // Each button's `::after` reaches 2 pixels past its border at the sides, so with a gap of 4 the
  // touch areas of neighbours meet without overlapping.
  return (
    <div style={{ display: 'flex', gap: 4 }}>
      <ToolbarButton onClick={onToday} style={{ color: 'var(--text-link)' }}>
        {t('today')}
      </ToolbarButton>
      <ToolbarButton aria-label={t(`previous-${unit}`)} onClick={() => onStep(-1)} style={{ padding: 0 }}>
        <ChevronLeftIcon fontSize="small" />
      </ToolbarButton>
      <ToolbarButton aria-label={t(`next-${unit}`)} onClick={() => onStep(1)} style={{ padding: 0 }}>
        <ChevronRightIcon fontSize="small" />
      </ToolbarButton>
    </div>
  );
}

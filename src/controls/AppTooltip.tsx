import Tooltip, { type TooltipProps } from '@mui/material/Tooltip';

const bubble = { backgroundColor: 'var(--text-secondary)', color: '#fff' };

export function AppTooltip({ title, children }: Pick<TooltipProps, 'title' | 'children'>) {
  return (
    <Tooltip title={title} slotProps={{ tooltip: { sx: bubble } }}>
      {children}
    </Tooltip>
  );
}

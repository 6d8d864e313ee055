import CircularProgress, { circularProgressClasses } from '@mui/material/CircularProgress';
import LinearProgress, { linearProgressClasses } from '@mui/material/LinearProgress';

interface ProgressBarProps {
  /** 0 to 100. */
  valuePercent: number;
  color?: string;
  width?: string;
  /** The height of the linear bar, in pixels. */
  height?: number;
  variant?: 'linear' | 'circular';
  /** Names the thing that makes progress, for screen readers. */
  label?: string;
}

const ring = { variant: 'determinate', size: '7rem', thickness: 4 } as const;

export function ProgressBar({
  valuePercent,
  color = 'var(--primary)',
  width,
  height = 6,
  variant,
  label,
}: ProgressBarProps) {
  if (variant === 'circular') {
    return (
      <div style={{ position: 'relative', width }}>
        <CircularProgress {...ring} value={100} aria-hidden style={{ color: 'var(--progress-bar-background)' }} />
        <CircularProgress
          {...ring}
          value={valuePercent}
          aria-label={label}
          sx={{ position: 'absolute', left: 0, [`& .${circularProgressClasses.circle}`]: { strokeLinecap: 'square' } }}
          style={{ color, animationDuration: '550ms' }}
        />
      </div>
    );
  }
  return (
    <LinearProgress
      variant="determinate"
      value={valuePercent}
      aria-label={label}
      sx={{
        width,
        height,
        borderRadius: '5px',
        backgroundColor: 'var(--progress-bar-background)',
        [`& .${linearProgressClasses.bar}`]: { borderRadius: '5px', backgroundColor: color },
      }}
    />
  );
}

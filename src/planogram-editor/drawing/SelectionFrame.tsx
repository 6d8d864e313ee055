import type { ModelRect } from '../store/drawingSelectors';
import { drawnRect } from './drawnRect';

interface SelectionFrameProps {
  id?: string;
  rect: ModelRect;
  /** The line's width in pixels, the same at every scale. */
  lineWidth?: number;
}

export function SelectionFrame({ id, rect, lineWidth = 4 }: SelectionFrameProps) {
  return (
    <rect
      id={id}
      {...drawnRect(rect)}
      fill="none"
      stroke="var(--action)"
      strokeWidth={lineWidth}
      vectorEffect="non-scaling-stroke"
      pointerEvents="none"
    />
  );
}

import Box, { type BoxProps } from '@mui/material/Box';
import type { Ref } from 'react';
import type { ElementSize } from '../../core/page/useElementSize';
import { drawnRect } from '../drawing/drawnRect';
import type { ModelRect } from '../store/drawingSelectors';

interface SvgViewportProps extends BoxProps {
  viewRect: ModelRect;
  /** The size of the drawing surface in pixels. */
  boxSize: ElementSize;
  /** Receives the box around the surface, to measure it. */
  refBox?: Ref<HTMLDivElement>;
  svgId?: string;
  /** The drawing's name for screen readers; without one they skip the drawing. */
  label?: string;
}

/** A box with a drawing surface that shows a rectangle of the model. */
export function SvgViewport({ viewRect, boxSize, refBox, svgId, label, children, ...box }: SvgViewportProps) {
  const { x, y, width, height } = drawnRect(viewRect);
  return (
    <Box ref={refBox} {...box}>
      {/* Fingers drag here, so the browser must not scroll or zoom. Browsers ignore `touchAction` on shapes. */}
      <svg
        id={svgId}
        aria-label={label}
        aria-hidden={label === undefined}
        width={boxSize.width}
        height={boxSize.height}
        viewBox={`${x} ${y} ${width} ${height}`}
        style={{
          display: 'block',
          userSelect: 'none',
          WebkitUserSelect: 'none',
          touchAction: 'none',
          // Gives the surface its own layer, so that it is not painted again when something else on the page moves.
          willChange: 'transform',
        }}
      >
        {children}
      </svg>
    </Box>
  );
}

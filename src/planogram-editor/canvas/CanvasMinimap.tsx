import type { PointerEvent } from 'react';
import { followPointer } from '../../core/page/followPointer';
import { useElementSize } from '../../core/page/useElementSize';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { PlanogramDrawing } from '../drawing/PlanogramDrawing';
import { SelectionFrame } from '../drawing/SelectionFrame';
import { SvgViewport } from './SvgViewport';
import { offsetCentredOn, type ViewGeometry } from './viewGeometry';

interface CanvasMinimapProps {
  view: ViewGeometry;
  scrollTo: (offset: number) => void;
  scrollDriver: ScrollDriver;
  /** The gondola being created. */
  children: React.ReactNode;
}

/** Shows the whole planogram with a frame around the visible part. Pressing it moves the view there. */
export function CanvasMinimap({ view, scrollTo, scrollDriver, children }: CanvasMinimapProps) {
  const [boxRef, box] = useElementSize();
  const { minimapRect, viewRect } = view;
  const ownWidth = minimapRect.height === 0 ? 0 : (box.height * minimapRect.width) / minimapRect.height;
  // A planogram too long for the minimap is drawn smaller, in the middle of the surface.
  const boxSize = { width: Math.min(ownWidth, box.width), height: box.height };

  const navigate = ({ pointerId, button, clientX, currentTarget }: PointerEvent) => {
    const surface = currentTarget.querySelector('svg')?.getBoundingClientRect();
    if (button !== 0 || !surface?.width) return;
    const centreOn = (x: number) => scrollTo(offsetCentredOn((x - surface.left) / surface.width, view));
    centreOn(clientX);
    followPointer(pointerId, { moved: (event) => centreOn(event.clientX), ended: () => {} });
  };

  return (
    <SvgViewport
      svgId="minimapSvg"
      viewRect={minimapRect}
      boxSize={boxSize}
      refBox={boxRef}
      onPointerDown={navigate}
      onClick={(event) => event.stopPropagation()}
      style={{ flex: 1, minWidth: 0, height: '5rem', overflow: 'hidden', display: 'flex', justifyContent: 'center' }}
    >
      <PlanogramDrawing scrollDriver={scrollDriver} />
      {children}
      <g style={{ transform: `translateX(${viewRect.x}px)`, willChange: 'transform' }}>
        <SelectionFrame id="minimapRect" rect={{ ...viewRect, x: 0 }} lineWidth={2} />
      </g>
    </SvgViewport>
  );
}

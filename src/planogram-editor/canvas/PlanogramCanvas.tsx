import Box, { type BoxProps } from '@mui/material/Box';
import { type MouseEvent, type Ref, useImperativeHandle } from 'react';
import { useTranslation } from 'react-i18next';
import { EditorDragLayer } from '../drag/EditorDragLayer';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { FurnitureShape } from '../drawing/FurnitureShape';
import { PlanogramDrawing } from '../drawing/PlanogramDrawing';
import { appConfig } from '../launch/editorConfig';
import { toCssColor } from '../model/colours';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectSelectedFurniture } from '../store/elementSelectors';
import { selectCreateMode, selectIsScrolling, selectModeEdit } from '../store/selectors';
import { CanvasMinimap } from './CanvasMinimap';
import { CreateFurnitureButton } from './CreateFurnitureButton';
import { SvgViewport } from './SvgViewport';
import { TrashDropZone } from './TrashDropZone';
import { useCanvasView } from './useCanvasView';
import { usePanning } from './usePanning';
import { visiblePart } from './viewGeometry';

interface PlanogramCanvasProps extends Omit<BoxProps, 'ref'> {
  /** The width of the zone at either side where a drag scrolls the view, as a part of the view's width. */
  scrollResponsiveWidthRatio?: number;
  /** How far one step of such scrolling goes, in millimetres. */
  scrollStep?: number;
  /** Receives the scroll driver, for drags that start outside the canvas. */
  ref?: Ref<ScrollDriver>;
}

/** The planogram to scale, with a minimap, the button for a new gondola and the trash. */
export function PlanogramCanvas({
  scrollResponsiveWidthRatio = 0.1,
  scrollStep = 250,
  ref,
  onClick,
  style,
  ...box
}: PlanogramCanvasProps) {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const modeEdit = useBriselSelector(selectModeEdit);
  const isScrolling = useBriselSelector(selectIsScrolling);
  const isCreating = useBriselSelector(selectCreateMode);
  const [selectedId] = useBriselSelector(selectSelectedFurniture);
  const canvas = useCanvasView({ scrollResponsiveWidthRatio, scrollStep });
  const { view, scrollTo, scrollDriver } = canvas;
  const startPan = usePanning(view, scrollTo);
  useImperativeHandle(ref, () => scrollDriver, [scrollDriver]);

  /** Handles the click with which a mouse ends a pan: it selects nothing, and keeps a gondola being created. */
  const endPan = (event: MouseEvent<HTMLDivElement>) => {
    if (!isScrolling) return;
    event.stopPropagation();
    dispatch(briselActions.setIsScrolling(false));
    if (!isCreating) onClick?.(event);
  };

  const createdId = isCreating ? selectedId : undefined;
  const created = (isCreate: boolean) =>
    createdId && <FurnitureShape id={createdId} label={t('BRS:Nouveau_meuble')} isCreate={isCreate} />;

  return (
    <Box
      {...box}
      onClickCapture={endPan}
      onClick={onClick}
      style={{
        display: 'flex',
        flexDirection: 'column',
        backgroundColor: toCssColor(appConfig.planogram.backgroundColor),
        ...style,
      }}
    >
      {/* The drawing moves within a fixed view box, which costs a third of moving the view box. */}
      <SvgViewport
        viewRect={{ ...view.viewRect, x: 0 }}
        boxSize={canvas.box}
        refBox={canvas.boxRef}
        label={t('PLANOGRAM:planogram')}
        onPointerDown={startPan}
        style={{ flex: 1, minHeight: 0, overflow: 'hidden' }}
      >
        <g style={{ transform: `translateX(${-view.viewRect.x}px)`, willChange: 'transform' }}>
          <PlanogramDrawing
            interactive
            ratioMMtoPixel={view.ratioMMtoPixel}
            editable={modeEdit}
            scrollDriver={scrollDriver}
            {...visiblePart(view)}
          />
          {created(true)}
        </g>
      </SvgViewport>
      <div style={{ display: 'flex', alignItems: 'flex-end' }}>
        <CreateFurnitureButton />
        <CanvasMinimap view={view} scrollTo={scrollTo} scrollDriver={scrollDriver}>
          {created(false)}
        </CanvasMinimap>
        <TrashDropZone />
      </div>
      <EditorDragLayer ratioMMtoPixel={view.ratioMMtoPixel} />
    </Box>
  );
}

import { memo } from 'react';
import { shallowEqual } from 'react-redux';
import { DragItemType } from '../drag/dragItems';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { useElementDrag } from '../drag/useElementDrag';
import { appConfig } from '../launch/editorConfig';
import type { PlanogramMass } from '../model/planogram';
import { briselActions, useBriselDispatch } from '../store/briselStore';
import type { ModelRect } from '../store/drawingSelectors';
import { drawnRect, movedRight } from './drawnRect';
import { MassLabel } from './MassLabel';
import { massStrip } from './massStrip';

function InvalidCross({ rect }: { rect: ModelRect }) {
  const { x, y, width, height } = drawnRect(rect);
  const share = appConfig.mass.invalidCrossMarginPct / 100;
  const [left, right] = [x + width * share, x + width * (1 - share)];
  const [top, bottom] = [y + height * share, y + height * (1 - share)];
  return (
    <path
      d={`M${left} ${top}L${right} ${bottom}M${right} ${top}L${left} ${bottom}`}
      stroke="red"
      strokeWidth={4}
      vectorEffect="non-scaling-stroke"
      pointerEvents="none"
    />
  );
}

interface MassShapeProps {
  mass: PlanogramMass;
  /** True when the mass's family may not stand in the planogram: a red cross marks it. */
  isInvalid: boolean;
  isDragged: boolean;
  interactive: boolean;
  canDrag: boolean;
  scrollDriver?: ScrollDriver;
  /** Millimetres by which the mass moves aside for what is dragged. */
  offsetX?: number;
  /** The least width in millimetres at which a mass is drawn. */
  narrowest: number;
}

/** Whether the mass looks as before. `xAbs` does not count: it also changes when only the gondola has moved. */
function isDrawnAlike({ mass, ...props }: MassShapeProps, { mass: nextMass, ...nextProps }: MassShapeProps) {
  const isSameMass = mass === nextMass || shallowEqual({ ...mass, xAbs: 0 }, { ...nextMass, xAbs: 0 });
  return isSameMass && shallowEqual(props, nextProps);
}

/** A mass on its shelf. The shelf reads the store for it: a thousand subscribed masses would slow down every change. */
export const MassShape = memo(function MassShape({
  mass,
  isInvalid,
  isDragged,
  interactive,
  canDrag,
  scrollDriver,
  offsetX = 0,
  narrowest,
}: MassShapeProps) {
  const dispatch = useBriselDispatch();
  const startDrag = useElementDrag(scrollDriver);
  const { uid, familyCode, familyTypeId } = mass;
  const rect = massStrip(mass, narrowest);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: masses are selected and dragged by finger and mouse alone
    <g
      display={isDragged ? 'none' : undefined}
      transform={movedRight(offsetX)}
      onPointerDown={
        canDrag
          ? (event) => startDrag(event, { type: DragItemType.MASS, item: { uid, familyId: familyCode, familyTypeId } })
          : undefined
      }
      onClick={
        interactive
          ? (event) => {
              event.stopPropagation();
              console.info(`select mass ${uid}`);
              dispatch(briselActions.selectMass(uid));
            }
          : undefined
      }
    >
      <MassLabel
        {...drawnRect(rect)}
        fontSize={appConfig.mass.labelHeight}
        color={mass.color}
        text={mass.name}
        cursor={canDrag ? 'move' : undefined}
      />
      {isInvalid && <InvalidCross rect={rect} />}
    </g>
  );
}, isDrawnAlike);

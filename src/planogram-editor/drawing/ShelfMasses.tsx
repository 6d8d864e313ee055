import { shallowEqual } from 'react-redux';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { appConfig } from '../launch/editorConfig';
import type { PlanogramMass } from '../model/planogram';
import { useBriselSelector } from '../store/briselStore';
import { selectMassInvalid } from '../store/elementSelectors';
import { selectDraggingMassId } from '../store/selectors';
import { grownRect } from './drawnRect';
import { MassShape } from './MassShape';
import { massStrip, NARROWEST_MASS } from './massStrip';
import { SelectionFrame } from './SelectionFrame';

interface ShelfMassesProps {
  masses: PlanogramMass[];
  /** How far each mass is drawn from its place, in millimetres. */
  offsets: number[];
  interactive: boolean;
  ratioMMtoPixel?: number;
  editable: boolean;
  scrollDriver?: ScrollDriver;
}

/** The masses of one shelf, with a frame around the selected one. */
export function ShelfMasses({
  masses,
  offsets,
  interactive,
  ratioMMtoPixel,
  editable,
  scrollDriver,
}: ShelfMassesProps) {
  const invalidUids = useBriselSelector(
    (state) => masses.map(({ uid }) => uid).filter((uid) => selectMassInvalid(state, uid)),
    shallowEqual,
  );
  const dragged = useBriselSelector((state) => masses.find(({ uid }) => uid === selectDraggingMassId(state)));
  const selected = useBriselSelector(({ editor }) =>
    interactive ? masses.find(({ uid }) => uid === editor.selectedMassId) : undefined,
  );
  const narrowest = ratioMMtoPixel ? NARROWEST_MASS / ratioMMtoPixel : 0;
  const drawn = masses.map((mass, index) => ({ mass, offsetX: offsets[index] }));

  return (
    <>
      {[
        ...drawn.filter(({ mass }) => mass.width >= narrowest),
        // Masses drawn wider than they are come last, so that their neighbours do not cover them.
        ...drawn.filter(({ mass }) => mass.width < narrowest),
      ].map(({ mass, offsetX }) => (
        <MassShape
          key={mass.uid}
          mass={mass}
          isInvalid={invalidUids.includes(mass.uid)}
          isDragged={mass === dragged}
          interactive={interactive}
          canDrag={editable && mass === selected}
          scrollDriver={scrollDriver}
          offsetX={offsetX}
          narrowest={narrowest}
        />
      ))}
      {selected && selected !== dragged && (
        <SelectionFrame
          id="selected-mass"
          rect={grownRect(massStrip(selected, narrowest), appConfig.mass.selectBoxPadding)}
        />
      )}
    </>
  );
}

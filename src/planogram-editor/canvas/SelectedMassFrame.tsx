import { appConfig } from '../launch/editorConfig';
import { useBriselSelector } from '../store/briselStore';
import { selectSelectedMass } from '../store/elementSelectors';
import { selectDraggingMassId } from '../store/selectors';
import { grownRect } from './drawnRect';
import { massStrip } from './massStrip';
import { SelectionFrame } from './SelectionFrame';

/** Frames the selected mass when it stands on this shelf. */
export function SelectedMassFrame({ shelfId, narrowest }: { shelfId: string; narrowest: number }) {
  const mass = useBriselSelector((state) => {
    const [uid, selected] = selectSelectedMass(state);
    return selected?.shelfId === shelfId && selectDraggingMassId(state) !== uid ? selected : undefined;
  });
  if (!mass) return null;
  return (
    <SelectionFrame id="selected-mass" rect={grownRect(massStrip(mass, narrowest), appConfig.mass.selectBoxPadding)} />
  );
}

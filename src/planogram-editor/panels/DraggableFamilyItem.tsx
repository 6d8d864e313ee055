import type { CatalogFamily } from '../catalogue/familyCatalogue';
import { useDragged } from '../drag/DragKit';
import { DragItemType } from '../drag/dragItems';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { useElementDrag } from '../drag/useElementDrag';
import { FamilySquare } from './FamilySquare';

interface DraggableFamilyItemProps {
  family: CatalogFamily;
  scrollDriver?: ScrollDriver;
}

/** A family that becomes a mass when its coloured square is dragged to a shelf. Dragging its name scrolls the list. */
export function DraggableFamilyItem({ family, scrollDriver }: DraggableFamilyItemProps) {
  const { id, name, color, typeId } = family;
  const startDrag = useElementDrag(scrollDriver);
  const isDragged = useDragged((dragged) => dragged?.type === DragItemType.FAMILY && dragged.item.id === id);

  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: '0.75rem', opacity: isDragged ? 0.5 : 1 }}>
      <FamilySquare
        color={color}
        size="4rem"
        style={{ cursor: 'move', touchAction: 'none', userSelect: 'none' }}
        onPointerDown={(event) => startDrag(event, { type: DragItemType.FAMILY, item: { id, familyTypeId: typeId } })}
      />
      <span>{name}</span>
    </div>
  );
}

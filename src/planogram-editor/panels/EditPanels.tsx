import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { EditFurniturePanel } from '../furniture-panels/EditFurniturePanel';
import { NewFurniturePanel } from '../furniture-panels/NewFurniturePanel';
import { useBriselSelector } from '../store/briselStore';
import { selectCreateMode, selectModeEdit } from '../store/selectors';
import { MassDetailsPopper } from './MassDetailsPopper';

/** All panels that edit the planogram. Both side panels stay rendered, so that they keep what was set in them. */
export function EditPanels({ scrollDriver }: { scrollDriver?: ScrollDriver }) {
  const isCreating = useBriselSelector(selectCreateMode);
  const modeEdit = useBriselSelector(selectModeEdit);
  const shown = (isShown: boolean) => ({ display: isShown ? undefined : 'none', height: '100%' });

  return (
    <>
      <div style={shown(isCreating)}>
        <NewFurniturePanel />
      </div>
      <div style={shown(!isCreating)}>
        <EditFurniturePanel scrollDriver={scrollDriver} />
      </div>
      <MassDetailsPopper readOnly={!modeEdit} />
    </>
  );
}

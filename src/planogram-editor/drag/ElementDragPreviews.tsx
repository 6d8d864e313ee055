/*
 * Draws what hangs under the pointer during a drag. The dragged item carries little more than ids,
 * so each preview looks its element up in the store and shows nothing when it is not found. Masses
 * and families are scaled to the size they have in the drawing and share `DragPreviewBox`, while a
 * gondola gets a pictogram of fixed size.
 */
import { NARROWEST_MASS } from '../drawing/massStrip';
import { appConfig } from '../launch/editorConfig';
import { toCssColor } from '../model/colours';
import { useBriselSelector } from '../store/briselStore';
import { selectCatalogFamily } from '../store/catalogueSelectors';
import {
  selectBottomShelfMerchandisingHeight,
  selectFurnitureById,
  selectMassById,
  selectSelectedFurniture,
} from '../store/elementSelectors';
import { DragPreviewBox } from './DragPreviewBox';
import type { FamilyDragItem, FurnitureDragItem, MassDragItem } from './dragItems';

interface ScaledPreviewProps<Item> {
  item: Item;
  /**
   * Pixels per millimetre: at 0.2, a width of 600 mm becomes 120 pixels.
   */
  ratioMMtoPixel: number;
}

export function MassDragPreview({ item, ratioMMtoPixel }: ScaledPreviewProps<MassDragItem>) {
  const mass = useBriselSelector((state) => selectMassById(state, item.uid));
  if (!mass) return null;
  // The lower limit applies after scaling, so `NARROWEST_MASS` counts in pixels and a thin mass
  // stays visible when zoomed out. The height has no such limit.
  return (
    <DragPreviewBox
      color={mass.color}
      text={mass.name}
      width={Math.max(NARROWEST_MASS, mass.width * ratioMMtoPixel)}
      height={mass.height * ratioMMtoPixel}
      fontSize={appConfig.mass.labelHeight * ratioMMtoPixel}
    />
  );
}

/** The preview of a dragged family, as large as it would be alone on the lowest shelf of the selected gondola. */
export function FamilyDragPreview({ item, ratioMMtoPixel }: ScaledPreviewProps<FamilyDragItem>) {
  const family = useBriselSelector(selectCatalogFamily(item.id));
  const [furnitureUid, furniture] = useBriselSelector(selectSelectedFurniture);
  // Runs even when no gondola is selected, because a hook may not stand behind the return below.
  const height = useBriselSelector(selectBottomShelfMerchandisingHeight(furnitureUid));
  if (!family || !furniture) return null;
  return (
    <DragPreviewBox
      color={family.color ?? appConfig.planogram.defaultMassColor}
      text={family.name}
      width={furniture.width * ratioMMtoPixel}
      height={height * ratioMMtoPixel}
      fontSize={appConfig.mass.labelHeight * ratioMMtoPixel}
    />
  );
}

/**
 * Needs no ratio, as only the two fill colours depend on the gondola.
 */
export function FurnitureDragPreview({ item }: { item: FurnitureDragItem }) {
  const furniture = useBriselSelector(selectFurnitureById(item.uid));
  if (!furniture) return null;
  // The width is in viewBox units: with 16 pixels to the rem, 0.5 comes out at about 1.6 pixels.
  // `as const` keeps 'round' a literal, which the type of the SVG attribute demands.
  const line = { stroke: 'black', strokeWidth: 0.5, strokeLinejoin: 'round' } as const;
  // The second drawing is pulled up by 20 pixels and painted later, so the base overlaps the foot
  // of the shelves.
  return (
    <div
      style={{
        boxSizing: 'border-box',
        width: '5rem',
        height: '7rem',
        paddingTop: '0.5rem',
        opacity: 0.7,
        border: '1px dashed black',
        borderRadius: 3,
        boxShadow: '3px 3px 3px #221f1f74',
      }}
    >
      <svg viewBox="0 0 24 18" style={{ display: 'block', width: '5rem', height: '3.7rem' }} aria-hidden="true">
        <path d="M4 1h16v17H4z M4 6h16 M4 12h16" fill={toCssColor(furniture.backgroundColor)} {...line} />
      </svg>
      <svg
        viewBox="0 0 24 16"
        style={{ display: 'block', width: '5rem', height: '3.3rem', marginTop: -20 }}
        aria-hidden="true"
      >
        <path d="M2 6h20v5H2z M4 11h3v2H4z M17 11h3v2h-3z" fill={toCssColor(furniture.baseColor)} {...line} />
      </svg>
    </div>
  );
}

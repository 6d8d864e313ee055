/*
 * Changes gondolas, shelves and masses in the open planogram by running the layout rules of the
 * model folder on the store's state. The two helpers fetch the planogram through loadedPlanogram,
 * which throws when none is open, and pass the payload on to a rule that edits it in place.
 * Creating a mass and deleting the invalid ones also need the catalogue, so they are written out
 * and give up with a console message when it is not ready.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { familyToMass, hasPlaceableFamily, isMassFamilyUsable } from '../catalogue/familyCatalogue';
import { appConfig } from '../launch/editorConfig';
import { newMassUid } from '../model/elementUids';
import {
  deleteFurniture,
  moveFurniture,
  setFurnitureDepth,
  setFurnitureHeight,
  setFurnitureWidth,
} from '../model/furnitureRow';
import {
  adjustFurnitureShelvesSpacing,
  applyShelvesSpacing,
  setFurnitureBaseHeight,
  setFurnitureShelvesCount,
} from '../model/furnitureShelves';
import { moveFurnitureLast } from '../model/placeElements';
import type { Planogram, PlanogramFurniture, PlanogramMass, PlanogramShelf } from '../model/planogram';
import { deleteMass, insertMassOnShelf, moveMass, setMassWidth } from '../model/shelfMasses';
import type { BriselState } from './editorState';
import { loadedPlanogram } from './loadedPlanogram';

/** Makes a reducer that runs a layout rule on the open planogram. */
const rule =
  <P>(change: (planogram: Planogram, payload: P) => void) =>
  (state: BriselState, { payload }: PayloadAction<P>) => {
    // The braces drop whatever the rule returns, because Redux Toolkit would take a returned value
    // for the new state.
    change(loadedPlanogram(state), payload);
  };

/** Makes a reducer for a layout rule that gives one element a value. */
const valueRule = (change: (planogram: Planogram, uid: string, value: number) => void) =>
  rule<[uid: string, value: number]>((planogram, [uid, value]) => change(planogram, uid, value));

interface NewMass {
  idShelf: string;
  /** Id, not code, of the catalogue's family. */
  idFamily: string;
  posOnShelf: number;
}

/** Reducers that change what stands in the planogram, and where. */
export const contentReducers = {
  addFurniture: rule<PlanogramFurniture>(({ furnitures }, furniture) => {
    // Only stores the record. The gondola stands in the row once furnitureIds lists its uid, and
    // this line does not add it there.
    furnitures[furniture.uid] = furniture;
  }),
  addShelf: rule<PlanogramShelf>(({ shelves }, shelf) => {
    shelves[shelf.uid] = shelf;
  }),
  addMass: rule<PlanogramMass>(({ masses }, mass) => {
    masses[mass.uid] = mass;
  }),

  setFurnitureHeight: valueRule(setFurnitureHeight),
  setFurnitureWidth: valueRule(setFurnitureWidth),
  setFurnitureDepth: valueRule(setFurnitureDepth),
  setFurnitureBaseHeight: valueRule(setFurnitureBaseHeight),
  setFurnitureShelvesSpacing: valueRule(applyShelvesSpacing),
  adjustFurnitureShelvesSpacing: rule<string>(adjustFurnitureShelvesSpacing),
  setFurnitureShelvesCount: valueRule(setFurnitureShelvesCount),

  moveFurniture: rule(moveFurniture),
  moveFurnitureLast: rule<string>(moveFurnitureLast),
  // Closes the editor only if the deleted gondola was the selected one; any other selection and
  // its mode stay as they are.
  deleteFurniture: (state: BriselState, { payload: uid }: PayloadAction<string>) => {
    deleteFurniture(loadedPlanogram(state), uid);
    const { editor } = state;
    if (editor.selectedFurnitureId !== uid) return;
    editor.selectedFurnitureId = undefined;
    editor.selectedMassId = undefined;
    editor.mode = null;
  },

  createMass: (state: BriselState, { payload }: PayloadAction<NewMass>) => {
    const planogram = loadedPlanogram(state);
    const { catalog } = state;
    if (!catalog) {
      console.info('createMass impossible : catalog not loaded');
      return;
    }
    // An id that the catalogue does not know is looked up as undefined, and without a usable
    // result no mass is created.
    const family = familyToMass(catalog, catalog.byId[payload.idFamily], appConfig.planogram.defaultMassColor);
    if (!family) return;
    const nowhere = { x: 0, xAbs: 0, y: 0, yAbs: 0, height: 0, width: 0, depth: 0 };
    // The family is spread last, so that its values replace zeros of the same name.
    const mass = { uid: newMassUid(), shelfId: payload.idShelf, ...nowhere, ...family };
    // Stored before the insertion, so that the shelf never lists a uid that the table of masses
    // lacks.
    planogram.masses[mass.uid] = mass;
    insertMassOnShelf(planogram, mass, payload.idShelf, payload.posOnShelf);
  },
  moveMass: rule(moveMass),
  deleteMass: rule<string>(deleteMass),
  setMassWidth: valueRule(setMassWidth),

  deleteAllInvalidMass: (state: BriselState) => {
    const planogram = loadedPlanogram(state);
    const { catalog } = state;
    // Nothing is deleted when this check fails, so a missing catalogue cannot cost the planogram
    // its masses.
    if (!hasPlaceableFamily(catalog)) {
      console.info('deleteAllInvalidMass impossible : catalog not loaded');
      return;
    }
    // Object.values makes a list of its own, so deleting masses from the table does not disturb
    // the loop.
    for (const mass of Object.values(planogram.masses)) {
      if (!isMassFamilyUsable(mass, catalog)) deleteMass(planogram, mass.uid);
    }
  },
};

/*
 * Decides which gondola or mass the editor works on, and takes a new gondola from creation into
 * the row. startCreate sets the mode, addNewFurniture stores the gondola and places it without
 * listing it in furnitureIds, and applyCreate lists it. Until then, clearing the selection in mode
 * 'create' deletes the selected gondola, so the order of the mode change and the clearing matters.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { copyFurniture, removeFurnitureElements } from '../model/furnitureRow';
import { moveFurnitureLast } from '../model/placeElements';
import type { PlanogramFurniture, PlanogramShelf } from '../model/planogram';
import type { BriselState } from './editorState';
import { loadedPlanogram } from './loadedPlanogram';

/** Clears the selection. A gondola being created is deleted with it, because it has not joined the row yet. */
export function clearEditorSelection(state: BriselState) {
  const planogram = loadedPlanogram(state);
  const { mode, selectedFurnitureId } = state.editor;
  // The gondola may be selected before its elements are stored, so its presence is checked before
  // they are removed.
  if (mode === 'create' && selectedFurnitureId !== undefined && planogram.furnitures[selectedFurnitureId]) {
    removeFurnitureElements(planogram, selectedFurnitureId);
  }
  state.editor.selectedFurnitureId = undefined;
  state.editor.selectedMassId = undefined;
  state.library.selected = undefined;
}

/** Reducers that choose what is edited, and create gondolas. */
export const selectionReducers = {
  cancel: (state: BriselState) => {
    // Comes before the mode is reset, since the clearing needs the old mode to recognise an
    // unfinished gondola.
    clearEditorSelection(state);
    state.editor.mode = null;
  },

  startCreate: (state: BriselState) => {
    clearEditorSelection(state);
    state.editor.mode = 'create';
  },

  startEdit: (state: BriselState, { payload: furnitureId }: PayloadAction<string>) => {
    clearEditorSelection(state);
    state.editor.selectedFurnitureId = furnitureId;
    state.editor.mode = 'editMass';
  },

  // Switches only between the two edit modes; during creation, or with no mode, the call changes
  // nothing.
  switchEdit: ({ editor }: BriselState, { payload: target }: PayloadAction<'furniture' | 'mass'>) => {
    if (target === 'furniture' && editor.mode === 'editMass') editor.mode = 'editFurniture';
    if (target === 'mass' && editor.mode === 'editFurniture') editor.mode = 'editMass';
  },

  // Leaves the mode alone, so during creation another choice deletes the previous new gondola and
  // takes its place.
  selectFurniture: (state: BriselState, { payload: furnitureId }: PayloadAction<string | undefined>) => {
    clearEditorSelection(state);
    state.editor.selectedFurnitureId = furnitureId;
  },

  selectMass: (state: BriselState, { payload: massId }: PayloadAction<string>) => {
    clearEditorSelection(state);
    state.editor.selectedMassId = massId;
    state.editor.mode = null;
  },

  addNewFurniture: (
    state: BriselState,
    { payload }: PayloadAction<{ furniture: PlanogramFurniture; shelves: PlanogramShelf[] }>,
  ) => {
    const planogram = loadedPlanogram(state);
    // Stores copies, because placing the elements changes them.
    for (const shelf of payload.shelves) planogram.shelves[shelf.uid] = { ...shelf };
    // The shelfIds list is still shared with the payload, since the copy is shallow.
    const furniture = { ...payload.furniture };
    planogram.furnitures[furniture.uid] = furniture;
    moveFurnitureLast(planogram, furniture.uid);
    // Read after the placing, which sets the position that the canvas scrolls to.
    state.ui.forceOffsetX = furniture.xAbs;
  },

  /** Lets the gondola being created join the row, followed by copies up to the given number. */
  applyCreate: (state: BriselState, { payload: count }: PayloadAction<number>) => {
    const planogram = loadedPlanogram(state);
    const { editor } = state;
    const createdId = editor.mode === 'create' ? editor.selectedFurnitureId : undefined;
    if (createdId !== undefined) {
      // With a count of 3, the first round places the created gondola itself and the next two
      // place copies, so the row grows by three.
      for (let placed = 0; placed < count; placed += 1) {
        const uid = placed === 0 ? createdId : copyFurniture(planogram, createdId);
        moveFurnitureLast(planogram, uid);
        planogram.furnitureIds.push(uid);
      }
    }
    // Once the mode is no longer 'create', clearing the selection keeps the gondola.
    editor.mode = 'editMass';
  },
};

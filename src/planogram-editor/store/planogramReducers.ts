/*
 * Carries a planogram from opening to closing. Opening stores one object as both the current and
 * the saved version, and comparing the two later tells whether anything is unsaved. Edit mode
 * starts only with a catalogue free of duplicate family codes, and then brings the masses up to
 * date with it. Stopping and validating both leave edit mode through the same helper.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import {
  type FamilyCatalog,
  findDuplicateFamilyCodes,
  hasPlaceableFamily,
  uniqueByFamilyCode,
} from '../catalogue/familyCatalogue';
import { refreshMassesFromCatalog } from '../catalogue/refreshMasses';
import { appConfig } from '../launch/editorConfig';
import type { Planogram, PlanogramInfo } from '../model/planogram';
import { type BriselState, type FurnitureModelInfo, initialBriselState } from './editorState';
import { loadedPlanogram } from './loadedPlanogram';
import { clearEditorSelection } from './selectionReducers';

/**
 * With mode null it skips clearEditorSelection, so a mass chosen by selectMass stays selected.
 */
function leaveEditMode(state: BriselState) {
  state.modeEdit = false;
  // Closes the gondola's panel, which could still change the planogram.
  if (state.editor.mode !== null) {
    // Must run before the mode is reset, because only the mode 'create' tells it to delete the
    // unfinished gondola.
    clearEditorSelection(state);
    state.editor.mode = null;
  }
}

/** Reducers that open, save, validate and close a planogram, and switch its edit mode. */
export const planogramReducers = {
  setPlanogram: (
    state: BriselState,
    { payload }: PayloadAction<{ planogram: Planogram; library: FurnitureModelInfo[]; catalog: FamilyCatalog }>,
  ) => {
    // A new object without `selected`, so the model chosen earlier is forgotten.
    state.library = { infos: payload.library };
    state.catalog = payload.catalog;
    state.planogram = { current: payload.planogram, saved: payload.planogram };
    state.ui.planogramLoaded = true;
  },

  // Returns a whole new state: what is not named here, such as the catalogue and the customer
  // search, falls back to its initial value.
  clearPlanogram: ({ opening, planogramsearch, session, app }: BriselState): BriselState => ({
    ...initialBriselState,
    opening: opening + 1,
    planogramsearch,
    session,
    app,
  }),

  setPlanogramInfo: (state: BriselState, { payload: info }: PayloadAction<PlanogramInfo>) => {
    loadedPlanogram(state).info = info;
  },

  /** Marks the version that was sent as saved, since the user may have gone on; without payload the current one. */
  setPlanogramSaved: (state: BriselState, { payload: sent }: PayloadAction<Planogram | undefined>) => {
    state.planogram.saved = sent ?? loadedPlanogram(state);
  },

  startModeEdit: (state: BriselState) => {
    const { catalog, planogram } = state;
    if (!planogram.current || !catalog) return;
    state.duplicateFamilyCode = findDuplicateFamilyCodes(catalog);
    // The duplicates stay in the state for display, and edit mode does not start.
    if (state.duplicateFamilyCode) return;

    state.modeEdit = true;
    if (!hasPlaceableFamily(catalog)) return;
    // Gets the current version, not the saved one, so whatever it changes counts as unsaved.
    const report = refreshMassesFromCatalog(planogram.current, catalog, appConfig.planogram.defaultMassColor);
    // Keeps one entry for each family code, so a family with five renamed masses is reported once.
    const renamed = uniqueByFamilyCode(report.renamed, ({ mass }) => mass.familyCode);
    const removed = uniqueByFamilyCode(report.removed, ({ familyCode }) => familyCode);
    if (renamed.length + removed.length > 0) state.updateFromDb = { renamed, removed };
  },

  stopModeEdit: (state: BriselState) => {
    leaveEditMode(state);
    state.library.selected = undefined;
  },

  validatePlano: (state: BriselState) => {
    loadedPlanogram(state).info.status = appConfig.planogram.status.validation;
    leaveEditMode(state);
  },
};

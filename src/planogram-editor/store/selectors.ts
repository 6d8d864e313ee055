/*
 * Reads single values from the state for the components and for the other selectors. Most return a
 * stored value as it is; a few combine several to tell whether the planogram is saved, may be
 * edited or can be left. Fallback lists are shared constants, so that an unchanged state gives the
 * same reference.
 */
import type { CatalogUpdateReport } from '../catalogue/refreshMasses';
import { appConfig } from '../launch/editorConfig';
import { filterWorkingShelves } from '../session/recordReaders';
import type { BriselState } from './editorState';
import { createBriselSelector } from './memoizedSelectors';

type State = BriselState;

/**
 * Unlike its neighbours this one makes a selector, so it has to be called once before it gets the
 * state.
 */
export const selectAppStatus = () => (state: State) => state.app.status;
export const selectSelectedMenuItem = (state: State) => state.app.selectedMenuItem;

export const selectSessionOpen = (state: State) => state.session !== undefined;
export const selectUser = (state: State) => state.session?.user;
export const selectCurrentShelf = (state: State) => state.session?.currentShelf;
export const selectHasCurrentShelf = (state: State) => selectCurrentShelf(state) !== undefined;
/**
 * Memoized on the user, because filtering at each call could give a new list each time. Without a
 * session the filter gets an empty list.
 */
export const selectWorkingShelves = createBriselSelector([selectUser], (user) =>
  filterWorkingShelves(user?.shelf ?? []),
);

export const selectPlanogramSearchParams = (state: State) => state.planogramsearch.params;
export const selectPlanogramSearchPageNumber = (state: State) => state.planogramsearch.pageNumber;
export const selectCustomerSearchParams = (state: State) => state.customersearch.params;
export const selectCustomerSearchPageNumber = (state: State) => state.customersearch.pageNumber;
export const selectCustomerSearchSort = (state: State) => state.customersearch.sort;

export const selectLoading = (state: State) => state.ui.loading;
export const selectLeaving = (state: State) => state.ui.leaving;
export const selectLoadFailure = (state: State) => state.ui.loadFailure;
export const selectPlanogramLoaded = (state: State) => state.ui.planogramLoaded;
export const selectDragging = (state: State) => state.ui.dragging;
/**
 * Null means that no scroll is waiting.
 */
export const selectForceOffsetX = (state: State) => state.ui.forceOffsetX;
export const selectIsScrolling = (state: State) => state.ui.isScrolling;
export const selectDraggingMassId = (state: State) => state.ui.draggingMassId;

export const selectModeEdit = (state: State) => state.modeEdit;
export const selectEditorMode = (state: State) => state.editor.mode;
/**
 * In this mode the selected gondola may not be in the row yet, which is why the drawing selectors
 * add it separately.
 */
export const selectCreateMode = (state: State) => state.editor.mode === 'create';
export const selectSelectedFurnitureLoading = (state: State) => state.editor.selectedFurnitureLoading;
export const selectLibraryInfos = (state: State) => state.library.infos;
export const selectSelectedLibraryItem = (state: State) => state.library.selected;

export const selectPlanogram = (state: State) => state.planogram.current;
export const selectPlanogramInfo = (state: State) => state.planogram.current?.info;
/**
 * Compares references, not contents: changing a value and then changing it back still counts as
 * unsaved. With no planogram at all both sides are undefined, which counts as saved.
 */
export const selectPlanogramSaved = ({ planogram }: State) => planogram.current === planogram.saved;
/**
 * Outside edit mode the answer is false even if the two versions differ.
 */
export const hasUnsavedChanges = (state: State) => selectModeEdit(state) && !selectPlanogramSaved(state);

/** "free" can be left at once, "changed" would lose something, and "busy" is being saved, validated or copied. */
export type PlanogramState = 'free' | 'changed' | 'busy';

/** The state of the planogram that every way out of it must check. */
export function selectPlanogramState(state: State): PlanogramState {
  // Has to come first: the initial state has loading true and no planogram, and would otherwise be
  // 'busy' with nothing to lose.
  if (!selectPlanogramLoaded(state)) return 'free';
  // Comes before the check for changes, so unsaved work is reported as 'busy' for as long as
  // loading lasts.
  if (selectLoading(state)) return 'busy';
  return hasUnsavedChanges(state) ? 'changed' : 'free';
}

/**
 * Without an open planogram the answer is false for any list of statuses, so it is then neither
 * editable nor validated.
 */
const hasStatus = (state: State, statuses: number[]) => {
  const info = selectPlanogramInfo(state);
  return info !== undefined && statuses.includes(info.status);
};
export const selectPlanogramEditable = (state: State) => hasStatus(state, appConfig.planogram.status.editable);
export const selectPlanogramValidated = (state: State) => hasStatus(state, appConfig.planogram.status.validated);

export const selectCheck = (state: State) => state.check;
/**
 * Tests for null rather than for length, so the state must go back to null once there is nothing
 * to report.
 */
export const selectHasDuplicateFamilyCode = (state: State) => state.duplicateFamilyCode !== null;
export const selectHasUpdateFromDb = (state: State) => state.updateFromDb !== null;

/**
 * The element type never lets this one empty list stand in for a list of any type.
 */
const none: never[] = [];
const noUpdate: CatalogUpdateReport = { renamed: none, removed: none };
export const selectDuplicateFamilyCodes = (state: State) => state.duplicateFamilyCode ?? none;
export const selectUpdateFromDb = (state: State) => state.updateFromDb ?? noUpdate;

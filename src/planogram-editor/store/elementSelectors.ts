/*
 * Looks up gondolas, shelves and masses by uid and derives the selection, shelf contents and
 * widths from them. Uids lead from the row to a gondola, from there to its shelves, and on to
 * their masses; list lookups skip a uid without an element. With no open planogram most results
 * are empty, zero or undefined, but selectMassById throws.
 */
import { hasPlaceableFamily, isMassFamilyUsable } from '../catalogue/familyCatalogue';
import type { PlanogramFurniture, PlanogramMass } from '../model/planogram';
import type { BriselState } from './editorState';
import { loadedPlanogram } from './loadedPlanogram';
import { createBriselSelector, perArgument, sameEntries } from './memoizedSelectors';
import { selectPlanogram } from './selectors';

type State = BriselState;
type Uid = string | undefined;
/**
 * Holds both the uid and its element or neither, so a caller that has checked one may use the
 * other.
 */
type Selected<T> = readonly [uid: string, element: T] | readonly [uid?: undefined, element?: undefined];

/**
 * Shared empty lists, so that a missing planogram or shelf gives the same reference each time.
 */
const noIds: string[] = [];
const noMasses: PlanogramMass[] = [];

export const selectFurnitureIds = (state: State) => selectPlanogram(state)?.furnitureIds ?? noIds;

export const selectFurnitureById = (uid: Uid) => (state: State) =>
  uid === undefined ? undefined : selectPlanogram(state)?.furnitures[uid];
export const selectShelfById = (uid: Uid) => (state: State) =>
  uid === undefined ? undefined : selectPlanogram(state)?.shelves[uid];
export const selectMassById = (state: State, uid: string): PlanogramMass | undefined =>
  loadedPlanogram(state).masses[uid];

/**
 * Gives an empty pair while the selected uid has no gondola in the planogram, for instance before
 * a new one has been added.
 */
export const selectSelectedFurniture = createBriselSelector(
  [({ editor }) => editor.selectedFurnitureId, (state) => selectFurnitureById(state.editor.selectedFurnitureId)(state)],
  (uid, furniture): Selected<PlanogramFurniture> => (uid !== undefined && furniture ? [uid, furniture] : []),
);
export const selectSelectedMass = createBriselSelector(
  [({ editor }) => editor.selectedMassId, (state) => selectPlanogram(state)?.masses[state.editor.selectedMassId ?? '']],
  (uid, mass): Selected<PlanogramMass> => (uid !== undefined && mass ? [uid, mass] : []),
);

/** The place of the selected gondola in the row, counted from 1; the one being created has none yet. */
export const selectSelectedFurnitureNumber = (state: State) => {
  // indexOf gives -1 for a gondola outside the row, which becomes undefined; index 0 becomes
  // number 1.
  const index = selectFurnitureIds(state).indexOf(state.editor.selectedFurnitureId ?? '');
  return index < 0 ? undefined : index + 1;
};
export const selectSelectedFurnitureFamilyType = (state: State) => selectSelectedFurniture(state)[1]?.familyTypeId;

/** The masses of a shelf, from left to right. */
export const selectShelfMasses = perArgument((shelfUid: Uid) =>
  createBriselSelector(
    [selectShelfById(shelfUid), (state) => selectPlanogram(state)?.masses],
    (shelf, masses) => (shelf && masses ? shelf.massIds.flatMap((uid) => masses[uid] ?? []) : noMasses),
    sameEntries,
  ),
);

/**
 * Takes the end of the last mass as the end of all of them. A shelf 1000 wide whose last mass
 * starts at 700 and is 200 wide has 100 left; masses that reach beyond the shelf give a negative
 * number, and an unknown shelf gives undefined.
 */
export const selectShelfFreeWidth = (shelfUid: Uid) => (state: State) => {
  const shelf = selectShelfById(shelfUid)(state);
  const last = selectShelfMasses(shelfUid)(state).at(-1);
  return shelf && shelf.width - (last ? last.x + last.width : 0);
};

const shelvesOfFurniture = (state: State, uid: Uid) =>
  (selectFurnitureById(uid)(state)?.shelfIds ?? []).flatMap((shelfId) => selectShelfById(shelfId)(state) ?? []);

const totalWidth = (elements: { width: number }[]) => elements.reduce((sum, { width }) => sum + width, 0);

/**
 * The last entry of shelfIds is taken as the bottom shelf, so the order of that list matters.
 */
export const selectBottomShelfMerchandisingHeight = (furnitureUid: Uid) => (state: State) =>
  shelvesOfFurniture(state, furnitureUid).at(-1)?.merchandisingHeight ?? 0;
/**
 * Adds up the shelves rather than taking the gondola's own width: three shelves of 1000 give 3000.
 */
export const selectFurnitureShelvesWidth = (furnitureUid: Uid) => (state: State) =>
  totalWidth(shelvesOfFurniture(state, furnitureUid));
/**
 * Counts the family on every shelf of the gondola, so masses of 200 and 300 on two shelves give
 * 500.
 */
export const selectFamilyWidthInFurniture = (furnitureUid: Uid, familyCode: string) => (state: State) =>
  totalWidth(
    shelvesOfFurniture(state, furnitureUid)
      .flatMap(({ uid }) => selectShelfMasses(uid)(state))
      .filter((mass) => mass.familyCode === familyCode),
  );

/** Whether a mass's family may not stand in the planogram. False without a catalogue, because nobody can tell. */
export const selectMassInvalid = (state: State, uid: string) => {
  if (!hasPlaceableFamily(state.catalog)) return false;
  const mass = selectPlanogram(state)?.masses[uid];
  // A uid without a mass counts as invalid too.
  return !mass || !isMassFamilyUsable(mass, state.catalog);
};

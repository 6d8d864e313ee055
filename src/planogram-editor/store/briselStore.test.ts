/*
 * Applies actions to plain states with the reducer, without a store, and examines the results
 * through selectors and checkPlanogram. Most cases begin with a sample planogram of two gondolas
 * and a small family tree. They cover unsaved changes, creating gondolas, edit mode, the check
 * before a validation, the identity of untouched objects, and closing.
 */
import { describe, expect, test } from 'vitest';
import { type SampleGondola, samplePlanogram } from '../../../back-office/sample/samplePlanogram';
import { buildFamilyCatalog, type CatalogFamily } from '../catalogue/familyCatalogue';
import { briselActions as actions, briselReducer } from './briselStore';
import { checkPlanogram } from './checkPlanogram';
import { selectContentRectWithMargin, selectFurnitureRightEdges } from './drawingSelectors';
import { type BriselState, initialBriselState } from './editorState';
import { selectMassInvalid, selectSelectedFurniture, selectShelfMasses } from './elementSelectors';
import { selectPlanogramSaved } from './selectors';

/**
 * The length of the id decides the role: '111' may be placed, while '1' and '11' only group
 * others.
 */
const family = (id: string, parentId?: string, more: Partial<CatalogFamily> = {}): CatalogFamily => ({
  id,
  parentId,
  code: `F${id}`,
  name: `Famille ${id}`,
  order: 0,
  typeId: '1',
  canUseInPlan: id.length === 3,
  ...more,
});
const families = [family('1'), family('11', '1'), family('111', '11'), family('112', '11')];

type Action = Parameters<typeof briselReducer>[1];
/**
 * Applies the actions from left to right. The state passed in is not altered, so a test can go on
 * from it several times.
 */
const apply = (state: BriselState, ...done: Action[]) => done.reduce(briselReducer, state);

/**
 * F111 is known under a newer name, and 'gone' is in no family but on two masses. A refresh should
 * therefore report one renaming and one removal.
 */
const masses = [
  { width: 300, familyCode: 'F111', name: 'Ancien nom' },
  { width: 200, familyCode: 'gone', name: 'Disparue' },
  { width: 100, familyCode: 'gone', name: 'Disparue' },
];
/**
 * By default gondola1 has three masses on its first shelf and an empty second one, and gondola2
 * has one empty shelf: three shelves in all.
 */
const opened = (gondolas: SampleGondola[] = [{ shelves: [masses, []] }, { shelves: [[]] }], known = families) =>
  apply(
    initialBriselState,
    actions.setPlanogram({ planogram: samplePlanogram(gondolas), library: [], catalog: buildFamilyCatalog(known) }),
  );
const planogramOf = ({ planogram }: BriselState) => {
  if (!planogram.current) throw new Error('no planogram');
  return planogram.current;
};

describe('unsaved changes', () => {
  test('are there from the first change to the next save, even when the change was taken back', () => {
    const there = actions.moveFurniture({ idFurniture: 'gondola1', position: 2 });
    // The gondola already stands at position 0, so this action alone changes nothing and the
    // planogram stays saved.
    const back = actions.moveFurniture({ idFurniture: 'gondola1', position: 0 });
    const state = opened();
    expect(selectPlanogramSaved(state)).toBe(true);
    expect(selectPlanogramSaved(apply(state, back))).toBe(true);
    // The order is the same as at first, yet it counts as unsaved: what matters is that something
    // changed, not whether the result differs.
    expect(selectPlanogramSaved(apply(state, there, back))).toBe(false);
    expect(selectPlanogramSaved(apply(state, there, back, actions.setPlanogramSaved()))).toBe(true);
  });

  test('made while a save is under way stay unsaved', () => {
    const sent = apply(opened(), actions.setFurnitureHeight(['gondola1', 1800]));
    const changed = apply(sent, actions.setFurnitureHeight(['gondola1', 1700]));
    // The planogram as it was when the save began. Confirming it counts only while it is still the
    // current one, so the height of 1700 set afterwards stays unsaved.
    const version = planogramOf(sent);
    expect(selectPlanogramSaved(apply(sent, actions.setPlanogramSaved(version)))).toBe(true);
    expect(selectPlanogramSaved(apply(changed, actions.setPlanogramSaved(version)))).toBe(false);
  });
});

describe('creating gondolas', () => {
  const creating = () => {
    const { furnitures, shelves } = samplePlanogram([{ width: 500, shelves: [[]] }]);
    // The intersection with object takes undefined out of the type of an entry looked up by key.
    const furniture = { ...furnitures.gondola1, uid: 'new', shelfIds: ['new-shelf'] } as typeof furnitures.x & object;
    const shelf = { ...shelves['gondola1-shelf1'], uid: 'new-shelf', furnitureId: 'new' } as typeof shelves.x & object;
    return apply(
      opened(),
      actions.startCreate(),
      actions.addNewFurniture({ furniture, shelves: [shelf] }),
      actions.selectFurniture('new'),
    );
  };

  test('shows the new one behind the row, and drops it when the user cancels', () => {
    expect(creating().ui.forceOffsetX).toBe(2300);
    // The row takes up 2300 and the new gondola 500, which makes 2800. The margin of 100 on both
    // sides adds 200 and moves the left edge to -100.
    expect(selectContentRectWithMargin(100)(creating())).toMatchObject({ x: -100, width: 2800 + 200 });
    const { furnitures, shelves, furnitureIds } = planogramOf(apply(creating(), actions.cancel()));
    // The cancelled gondola must leave the record too, not just the list of ids.
    expect(Object.keys(furnitures)).toEqual(furnitureIds);
    expect(shelves).not.toHaveProperty('new-shelf');
  });

  test('adds as many as asked for, with empty shelves, and goes on with the first', () => {
    const state = apply(creating(), actions.applyCreate(3));
    const { furnitures, furnitureIds, shelves } = planogramOf(state);
    // The new gondolas are 500 wide and follow one another at steps of 650, so a gap of 150 lies
    // between them: 2300, 2950, 3600.
    expect(furnitureIds.map((uid) => furnitures[uid]?.x)).toEqual([0, 1150, 2300, 2950, 3600]);
    // Three shelves were there, and each of the three new gondolas brings one.
    expect(Object.keys(shelves)).toHaveLength(6);
    expect(selectSelectedFurniture(state)[0]).toBe('new');
    expect(state.editor.mode).toBe('editMass');
    // Deleting the gondola being edited must also close its panel.
    expect(apply(state, actions.deleteFurniture('new')).editor).toMatchObject({ mode: null });
  });
});

describe('edit mode', () => {
  test('begins by refreshing the masses, and reports each family once', () => {
    const state = apply(opened(), actions.startModeEdit());
    expect(state.modeEdit).toBe(true);
    expect(state.updateFromDb).toMatchObject({
      renamed: [{ mass: { name: 'Ancien nom' }, newMass: { name: 'Famille 111' } }],
      removed: [{ name: 'Disparue' }],
    });
    // Both masses with the code 'gone' are deleted, though the report above names the family once.
    expect(Object.keys(planogramOf(state).masses)).toEqual(['gondola1-shelf1-mass1']);
  });

  test('is refused while two families share a code', () => {
    // Family 113 gets the code of 111. Masses refer to families by code, so F111 would no longer
    // point to a single one.
    const state = apply(opened([], [...families, family('113', '11', { code: 'F111' })]), actions.startModeEdit());
    expect(state.modeEdit).toBe(false);
    expect(state.duplicateFamilyCode).toMatchObject([{ code: 'F111' }]);
  });

  test('leaves the masses alone when the catalogue came empty, and calls none of them invalid', () => {
    // An empty catalogue says nothing about the masses. If it were taken at its word, all three
    // would be unknown and deleted.
    const state = apply(opened(undefined, []), actions.startModeEdit(), actions.deleteAllInvalidMass());
    expect(state.modeEdit).toBe(true);
    expect(Object.keys(planogramOf(state).masses)).toHaveLength(3);
    expect(selectMassInvalid(state, 'gondola1-shelf1-mass2')).toBe(false);
    expect(checkPlanogram(state)).toBeNull();
  });

  test('ends with a validation: no panel goes on changing the planogram', () => {
    // A panel is opened first, to show that the validation closes it together with edit mode.
    const state = apply(opened(), actions.startModeEdit(), actions.startEdit('gondola1'), actions.validatePlano());
    expect(state).toMatchObject({ modeEdit: false, editor: { mode: null } });
    expect(planogramOf(state).info.status).toBe(2);
  });
});

test('the check names each unknown family once, and the families that nobody placed', () => {
  // Two masses carry 'gone' but give one entry. F112 has no mass and is missing, while F1 and F11
  // are not named because they cannot be placed.
  expect(checkPlanogram(opened())).toMatchObject({ invalid: [{ code: 'gone' }], missing: [{ code: 'F112' }] });
  const complete = opened([
    {
      shelves: [
        [
          { width: 1, familyCode: 'F111' },
          { width: 1, familyCode: 'F112' },
        ],
      ],
    },
  ]);
  expect(checkPlanogram(complete)).toBeNull();
});

test('elements that a change does not touch stay the same objects, so that they are not rendered again', () => {
  const before = apply(opened([{ shelves: [masses, masses] }, { shelves: [masses] }]), actions.startEdit('gondola1'));
  const changed = apply(before, actions.setMassWidth(['gondola1-shelf1-mass2', 250]));
  // Compares identity, not content, because a new object with equal values would still cause a
  // render.
  const moved = Object.entries(planogramOf(changed).masses).filter(
    ([uid, mass]) => mass !== planogramOf(before).masses[uid],
  );
  // Mass 2 grows from 200 to 250 and pushes mass 3 along. Mass 1 stands before them and stays the
  // same object.
  expect(moved.map(([uid]) => uid)).toEqual(['gondola1-shelf1-mass2', 'gondola1-shelf1-mass3']);
  // These selectors must return the very same result, since neither the other shelf nor the
  // outline of the gondolas has changed.
  for (const select of [selectShelfMasses('gondola1-shelf2'), selectFurnitureRightEdges, selectSelectedFurniture]) {
    expect(select(changed)).toBe(select(before));
  }
});

test('closing a planogram keeps the session and the filters of the planogram list only', () => {
  const filter = { name: 'thé', 'cmr-uid': '', status: '', 'smtpt-uid': '' };
  const user = { 'usr-uid': 1, 'last-name': 'Delorme', shelf: [] };
  const state = apply(
    opened(),
    actions.sessionStart({ user, shelfList: [] }),
    actions.setPlanogramSearchParams(filter),
    actions.setCustomerSearchSort('name'),
    actions.clearPlanogram(),
  );
  // Compares the whole state, so the sort order of the customer search, set above, must be gone as
  // well.
  expect(state).toEqual({
    ...initialBriselState,
    opening: 1,
    session: { user, shelfList: [] },
    planogramsearch: { params: filter, pageNumber: 0 },
  });
  // With no planogram left, an action that needs one throws instead of passing silently.
  expect(() => apply(state, actions.cancel())).toThrow('planogram not loaded');
});

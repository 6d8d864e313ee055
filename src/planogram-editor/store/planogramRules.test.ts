/*
 * Checks with random input that the reducers keep the planogram consistent. fast-check builds up
 * to three gondolas and up to 25 steps; each step looks at the state it meets and turns its random
 * numbers into an action that fits. After the last step, expectInOrder walks from the row down to
 * the masses and checks owners, positions and leftovers.
 */
import fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import { samplePlanogram } from '../../../back-office/sample/samplePlanogram';
import { buildFamilyCatalog, type CatalogFamily } from '../catalogue/familyCatalogue';
import type { Planogram } from '../model/planogram';
import { briselActions as actions, briselReducer } from './briselStore';
import { type BriselState, initialBriselState } from './editorState';

/**
 * Only ids of three characters may be placed, so of the three families below just '111' can become
 * a mass.
 */
const family = (id: string, parentId?: string): CatalogFamily => ({
  id,
  parentId,
  code: `F${id}`,
  name: id,
  order: 0,
  typeId: 'F1',
  canUseInPlan: id.length === 3,
});
const catalog = buildFamilyCatalog([family('1'), family('11', '1'), family('111', '11')]);

/**
 * Includes 0, so that elements without any width or height are tried as well.
 */
const length = fc.double({ min: 0, max: 3000, noNaN: true });
const gondola = fc.record({
  width: length,
  shelves: fc.array(fc.array(fc.record({ width: length }), { maxLength: 4 }), { minLength: 1, maxLength: 4 }),
});

/**
 * A function of the state rather than a finished action, because the uids that exist depend on the
 * steps before it.
 */
type Step = (state: BriselState) => Parameters<typeof briselReducer>[1] | undefined;

/** Picks a uid by any number, so that each step finds an element, whatever the steps before it have left. */
const nth = (uids: string[], index: number) => uids[index % uids.length] ?? 'none';

const place = fc.nat({ max: 6 });
/**
 * The highest kind must stay one below the number of actions in the two lists: 0 to 11 pick from
 * the first, 12 to 15 from the second.
 */
const step: fc.Arbitrary<Step> = fc
  .record({ kind: fc.nat({ max: 15 }), furniture: place, shelf: place, mass: place, position: place, length })
  .map(({ kind, length: value, position, ...picked }) => ({ planogram: { current } }) => {
    if (!current) return undefined;
    const idFurniture = nth(current.furnitureIds, picked.furniture);
    const idShelf = nth(Object.keys(current.shelves), picked.shelf);
    const idMass = nth(Object.keys(current.masses), picked.mass);
    // The remainder keeps the position between 0 and the length of the row, so a move to the very
    // end is tried too.
    const onFurniture = [
      actions.moveFurniture({ idFurniture, position: position % (current.furnitureIds.length + 1) }),
      actions.moveFurnitureLast(idFurniture),
      actions.deleteFurniture(idFurniture),
      actions.setFurnitureHeight([idFurniture, value]),
      actions.setFurnitureWidth([idFurniture, value]),
      actions.setFurnitureDepth([idFurniture, value]),
      actions.setFurnitureBaseHeight([idFurniture, value]),
      actions.setFurnitureShelvesSpacing([idFurniture, value]),
      actions.adjustFurnitureShelvesSpacing(idFurniture),
      actions.setFurnitureShelvesCount([idFurniture, position + 1]),
      actions.createMass({ idShelf, idFamily: '111', posOnShelf: position }),
      actions.createMass({ idShelf, idFamily: '111', posOnShelf: 0 }),
    ];
    const onMass = [
      actions.moveMass({ idShelf, idMass, posOnShelf: position }),
      actions.deleteMass(idMass),
      actions.setMassWidth([idMass, value]),
      actions.setMassWidth([idMass, 0]),
    ];
    // Mass creation is in this list as well, since it needs a gondola with a shelf. Without a
    // gondola or a mass to work on, the step gives undefined and is skipped.
    if (kind < onFurniture.length) return current.furnitureIds.length > 0 ? onFurniture[kind] : undefined;
    return idMass === 'none' ? undefined : onMass[kind - onFurniture.length];
  });

function expectInOrder({ background, furnitureIds, furnitures, shelves, masses }: Planogram) {
  // Positions are sums of random fractions, so they are compared to five decimals rather than
  // exactly.
  const near = (actual: number, expected: number) => expect(actual).toBeCloseTo(expected, 5);
  // Collects each uid reached from the row, for the comparison with the tables at the end.
  const seen = { furnitures: new Set(furnitureIds), shelves: new Set<string>(), masses: new Set<string>() };
  for (const furnitureId of furnitureIds) {
    const furniture = furnitures[furnitureId];
    if (!furniture) throw new Error(`${furnitureId} is gone`);
    near(furniture.xAbs, furniture.x + background.xAbs);
    expect(furniture.shelfIds.length).toBeGreaterThan(0);
    for (const shelfId of furniture.shelfIds) {
      const shelf = shelves[shelfId];
      // Also catches a shelf that is listed but does not exist, because its owner is then
      // undefined.
      if (shelf?.furnitureId !== furnitureId) throw new Error(`${shelfId} is not on ${furnitureId}`);
      seen.shelves.add(shelfId);
      near(shelf.xAbs, shelf.x + furniture.xAbs);
      near(shelf.yAbs, shelf.y + furniture.yAbs + furniture.baseHeight);
      // Masses must stand side by side from the left edge: with widths 300 and 200 they start at 0
      // and 300, and x ends at 500.
      let x = 0;
      for (const massId of shelf.massIds) {
        const mass = masses[massId];
        if (mass?.shelfId !== shelfId) throw new Error(`${massId} is not on ${shelfId}`);
        seen.masses.add(massId);
        near(mass.x, x);
        near(mass.xAbs, x + shelf.xAbs);
        near(mass.yAbs, shelf.yAbs + shelf.height);
        near(mass.height, shelf.merchandisingHeight);
        expect(mass.width).toBeGreaterThanOrEqual(0);
        x += mass.width;
      }
    }
  }
  // An element that stays in a table after its owner has gone was not reached from the row, and
  // makes the lists differ.
  expect(Object.keys(furnitures).sort()).toEqual([...seen.furnitures].sort());
  expect(Object.keys(shelves).sort()).toEqual([...seen.shelves].sort());
  expect(Object.keys(masses).sort()).toEqual([...seen.masses].sort());
}

test('after any changes in any order, every element still has its owner and its place', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  fc.assert(
    fc.property(fc.array(gondola, { maxLength: 3 }), fc.array(step, { maxLength: 25 }), (gondolas, steps) => {
      const planogram = samplePlanogram(gondolas);
      // The planogram has to be opened first, because the content reducers throw without one.
      let state = briselReducer(initialBriselState, actions.setPlanogram({ planogram, library: [], catalog }));
      for (const next of steps) {
        const action = next(state);
        if (action) state = briselReducer(state, action);
      }
      if (state.planogram.current) expectInOrder(state.planogram.current);
    }),
    { numRuns: 200 },
  );
});

/*
 * Turns a short description of gondolas, shelves and masses into a full planogram. The planogram
 * is flat: furnitures, shelves and masses lie in maps by id, and refer to their parents and
 * children by these ids. Everything is first entered with zero positions, and then the imported
 * layout functions work on the finished maps.
 */
import { adjustFurnitureShelvesSpacing } from '../../src/planogram-editor/model/furnitureShelves';
import { layoutFurnitures } from '../../src/planogram-editor/model/placeElements';
import type { MassFamily, Planogram, PlanogramInfo } from '../../src/planogram-editor/model/planogram';
import { layoutAllShelves } from '../../src/planogram-editor/model/shelfMasses';

export interface SampleMass extends Partial<MassFamily> {
  width: number;
}

export interface SampleGondola {
  code?: string;
  name?: string;
  width?: number;
  height?: number;
  depth?: number;
  familyTypeId?: string;
  /** Top shelf first, each with its masses from left to right. */
  shelves: SampleMass[][];
}

const white = { red: 255, green: 255, blue: 255 };
const wood = { red: 214, green: 196, blue: 168 };
const steel = { red: 112, green: 118, blue: 126 };
/**
 * Spread into each element, so that each has coordinates of its own. The colours, by contrast, are
 * shared objects: changing one in place would change it everywhere.
 */
const nowhere = { x: 0, xAbs: 0, y: 0, yAbs: 0 };

const sampleInfo: PlanogramInfo = {
  dtbId: 1,
  smtplUid: 1,
  status: 0,
  title: 'Rayon biscuits',
  mode: 1,
  smtptUid: 1,
  cmrUid: 1,
  slfUid: 1,
};

/** Makes a planogram to try things on: the gondolas say what stands where, and the layout rules find the lengths. */
export function samplePlanogram(gondolas: SampleGondola[], info: Partial<PlanogramInfo> = {}): Planogram {
  const planogram: Planogram = {
    info: { ...sampleInfo, ...info },
    background: { uid: 'background', ...nowhere },
    furnitureIds: [],
    furnitures: {},
    shelves: {},
    masses: {},
  };
  for (const [index, { shelves, ...gondola }] of gondolas.entries()) {
    // Ids count from 1 at each level: the third mass on the top shelf of the second gondola is
    // "gondola2-shelf1-mass3".
    const furnitureId = `gondola${index + 1}`;
    const size = { height: 2000, width: 1000, depth: 500 };
    // The order of the spreads matters: the gondola's own measures replace the defaults, while
    // `uid` and the fields after it cannot be replaced by them.
    const furniture = {
      ...nowhere,
      ...size,
      ...gondola,
      uid: furnitureId,
      backgroundUid: 'background',
      backgroundColor: white,
      borderColor: steel,
      baseHeight: 100,
      baseColor: steel,
      shelfIds: shelves.map((_, shelfIndex) => `${furnitureId}-shelf${shelfIndex + 1}`),
      shelvesSpacing: 0,
    };
    planogram.furnitureIds.push(furnitureId);
    planogram.furnitures[furnitureId] = furniture;

    for (const [shelfIndex, masses] of shelves.entries()) {
      const shelfId = furniture.shelfIds[shelfIndex] as string;
      const { width, depth } = furniture;
      const massIds = masses.map((_, massIndex) => `${shelfId}-mass${massIndex + 1}`);
      const board = { height: 30, width, depth, backgroundColor: wood, borderColor: steel, merchandisingHeight: 0 };
      // The board takes the width and depth of the finished furniture, so a gondola 1330 wide gets
      // shelves 1330 wide.
      planogram.shelves[shelfId] = { ...nowhere, ...board, uid: shelfId, furnitureId, massIds };

      for (const [massIndex, mass] of masses.entries()) {
        const uid = massIds[massIndex] as string;
        const family = { familyCode: 'F1', name: 'Sablés', color: wood };
        // A mass may replace the family, height and depth, but not its `uid` or `shelfId`, which
        // have to match the ids listed on the shelf.
        planogram.masses[uid] = { ...nowhere, height: 0, depth, ...family, ...mass, uid, shelfId };
      }
    }
    // Comes after the inner loop because the function gets only an id and has to find the shelves
    // in the maps.
    adjustFurnitureShelvesSpacing(planogram, furnitureId);
  }
  layoutFurnitures(planogram);
  layoutAllShelves(planogram);
  return planogram;
}

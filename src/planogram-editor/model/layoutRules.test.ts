import { describe, expect, test } from 'vitest';
import { samplePlanogram } from '../../../back-office/sample/samplePlanogram';
import { contrastTextColor, toCssColor } from './colours';
import { moveFurniture } from './furnitureRow';
import { adjustFurnitureShelvesSpacing, setFurnitureBaseHeight, setFurnitureShelvesCount } from './furnitureShelves';
import type { Planogram } from './planogram';
import { deleteMass, moveMass, setMassWidth } from './shelfMasses';

/** Start and width of each mass of a shelf. */
const row = (planogram: Planogram, shelfId = 'gondola1-shelf1') =>
  planogram.shelves[shelfId]?.massIds.map((uid) => [planogram.masses[uid]?.x, planogram.masses[uid]?.width]);

const twoShelves = () =>
  samplePlanogram([
    {
      shelves: [
        [{ width: 300 }, { width: 200 }],
        [{ width: 600 }, { width: 400 }],
      ],
    },
  ]);
const [a, b, c] = ['gondola1-shelf1-mass1', 'gondola1-shelf1-mass2', 'gondola1-shelf2-mass1'] as const;

describe('masses on a shelf', () => {
  test.each<[string, (planogram: Planogram) => void, number[][]]>([
    [
      'one put between two others takes the free width, and those behind it make room',
      (plan) => moveMass(plan, { idMass: c, idShelf: 'gondola1-shelf1', posOnShelf: 1 }),
      [
        [0, 300],
        [300, 500],
        [800, 200],
      ],
    ],
    [
      'one put last starts where the others end',
      (plan) => moveMass(plan, { idMass: c, idShelf: 'gondola1-shelf1', posOnShelf: 2 }),
      [
        [0, 300],
        [300, 200],
        [500, 500],
      ],
    ],
    [
      'one put back at its own place takes the free width too',
      (plan) => moveMass(plan, { idMass: a, idShelf: 'gondola1-shelf1', posOnShelf: 0 }),
      [
        [0, 800],
        [800, 200],
      ],
    ],
    [
      'one widened past the shelf pushes the others, and the next one there gets no width',
      (plan) => {
        setMassWidth(plan, a, 900);
        moveMass(plan, { idMass: c, idShelf: 'gondola1-shelf1', posOnShelf: 0 });
      },
      [
        [0, 0],
        [0, 900],
        [900, 200],
      ],
    ],
    ['the others close up when one is deleted', (plan) => deleteMass(plan, a), [[0, 200]]],
  ])('%s', (_case, change, masses) => {
    const planogram = twoShelves();
    change(planogram);
    expect(row(planogram)).toEqual(masses);
  });

  test('a move to a shelf that is gone changes nothing', () => {
    const planogram = twoShelves();
    expect(() => moveMass(planogram, { idMass: b, idShelf: 'gone', posOnShelf: 0 })).toThrow('no shelf gone');
    expect(planogram).toEqual(twoShelves());
  });
});

const gondola = (width: number) => ({ width, shelves: [[]] });

describe('gondolas', () => {
  test('stand in a row, one gap apart', () => {
    const { furnitures } = samplePlanogram([gondola(1000), gondola(1250), gondola(800)]);
    expect(Object.values(furnitures).map(({ x }) => x)).toEqual([0, 1150, 2550]);
  });

  test.each([
    [0, '1234'],
    [1, '1234'],
    [2, '2134'],
    [4, '2341'],
  ])('the first of four put in front of place %i gives the order %s', (position, order) => {
    const planogram = samplePlanogram([1, 2, 3, 4].map(() => gondola(1000)));
    moveFurniture(planogram, { idFurniture: 'gondola1', position });
    expect(planogram.furnitureIds.map((uid) => uid.at(-1)).join('')).toBe(order);
  });
});

describe('shelves', () => {
  const fourShelves = () => samplePlanogram([{ shelves: [[{ width: 100 }], [], [], []] }]);
  const heights = ({ furnitures, shelves }: Planogram) => furnitures.gondola1?.shelfIds.map((uid) => shelves[uid]?.y);

  test('share the height above the base evenly', () => {
    const planogram = fourShelves();
    expect(heights(planogram)).toEqual([1425, 950, 475, 0]);
    expect(planogram.masses[a]).toMatchObject({ yAbs: 100 + 1425 + 30, height: 445 });
  });

  test('move with the base, masses and all', () => {
    const planogram = fourShelves();
    setFurnitureBaseHeight(planogram, 'gondola1', 250);
    expect(heights(planogram)).toEqual([1425, 950, 475, 0]);
    expect(planogram.masses[a]?.yAbs).toBe(250 + 1425 + 30);
  });

  test('are added and taken at the top, down to the last one', () => {
    const planogram = fourShelves();
    setFurnitureShelvesCount(planogram, 'gondola1', 5);
    expect(heights(planogram)).toEqual([1900, 1425, 950, 475, 0]);
    setFurnitureShelvesCount(planogram, 'gondola1', 3);
    expect(heights(planogram)).toEqual([950, 475, 0]);
    expect(planogram.masses).toEqual({});
    expect(() => setFurnitureShelvesCount(planogram, 'gondola1', 0)).toThrow("can't remove all shelves in furniture");
    adjustFurnitureShelvesSpacing(planogram, 'gondola1');
    expect(planogram.furnitures.gondola1?.shelvesSpacing).toBe(1900 / 3);
  });
});

test.each([
  [255, 'rgb(0,0,0)'],
  [175, 'rgb(0,0,0)'],
  [174, 'rgb(255,255,255)'],
])('the text on a grey of %i is %s', (grey, text) => {
  expect(toCssColor(contrastTextColor({ red: grey, green: grey, blue: grey }))).toBe(text);
});

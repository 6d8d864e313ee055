/*
 * Composes a photo as a list of coloured boxes, which `writePng` paints in order, later ones over
 * earlier ones. Wall and floor come first, then a scene, whose boards are filled by `packs`. Width
 * and height go to `writePng` alone and never touch the draws, which is why the size does not
 * alter the picture.
 */
import { type Random, randomFrom } from '../random';
import { type Patch, writePng } from './writePng';

const PACKS = ['#e4572e', '#f3a712', '#29335c', '#669bbc', '#a8c686', '#8d2164', '#2a9d8f', '#c1121f', '#6a4c93'];
const WALLS = ['#f4efe6', '#e8eef4', '#edf3e8', '#f6e9e4', '#ececec'];
const BOARD = '#8a8f98';

/** Packs side by side that stand on `floor`, several of each product. */
function packs(random: Random, left: number, right: number, floor: number, room: number): Patch[] {
  const patches: Patch[] = [];
  // The inner loop moves `x` past each pack; this step only adds the wider gap between two
  // products.
  for (let x = left; x < right; x += 0.012) {
    const colour = random.pick(PACKS);
    const width = random.between(4, 8) / 100;
    const height = (room * random.between(55, 85)) / 100;
    const isSoldOut = random.percent(10);
    for (let facings = random.between(2, 4); facings > 0 && x + width <= right; facings--, x += width + 0.006) {
      // The loop's update still runs, so a sold-out product leaves a hole as wide as its packs.
      if (isSoldOut) continue;
      patches.push([colour, x, floor - height, width, height]);
      patches.push(['#ffffff', x + width * 0.2, floor - height * 0.7, width * 0.6, height * 0.25]);
    }
  }
  return patches;
}

function shelves(random: Random, left: number, right: number, top: number, count: number): Patch[] {
  // The lowest board stands at 0.9: from top 0.02, four boards get 0.22 each and stand at 0.24,
  // 0.46, 0.68 and 0.9.
  const room = (0.9 - top) / count;
  return Array.from({ length: count }, (_, index) => top + room * (index + 1)).flatMap((floor): Patch[] => [
    ...packs(random, left + 0.02, right - 0.02, floor, room),
    [BOARD, left, floor, right - left, 0.018],
  ]);
}

const SCENES = {
  shelf: (random: Random): Patch[] => shelves(random, 0.02, 0.98, 0.02, random.between(3, 5)),
  display: (random: Random): Patch[] => [
    [random.pick(PACKS), 0.24, 0.06, 0.52, 0.88],
    ['#ffffff', 0.34, 0.11, 0.32, 0.07],
    ['#fffaf0', 0.27, 0.24, 0.46, 0.66],
    ...shelves(random, 0.26, 0.74, 0.24, 3),
  ],
  shopFront: (random: Random): Patch[] => {
    const paint = random.pick(PACKS);
    return [
      [paint, 0.04, 0.1, 0.92, 0.82],
      ['#ffffff', 0.3, 0.15, 0.4, 0.08],
      ...Array.from({ length: 6 }, (_, stripe): Patch => ['#fffaf0', 0.04 + stripe * 0.167, 0.28, 0.085, 0.09]),
      ['#d7e9f5', 0.09, 0.43, 0.54, 0.4],
      ...packs(random, 0.11, 0.61, 0.83, 0.2),
      ['#d7e9f5', 0.7, 0.43, 0.2, 0.49],
      [paint, 0.72, 0.66, 0.015, 0.08],
    ];
  },
};

interface Drawing {
  width?: number;
  height?: number;
  /** The subject of the photo; the seed chooses when it is missing. */
  scene?: keyof typeof SCENES;
}

/** A sample photo in flat colours. One seed gives the same picture in every size. */
export function drawPng(seed: number, { width = 1200, height = 900, scene }: Drawing = {}): Buffer {
  const random = randomFrom(seed);
  // Drawn even when `scene` is given, so that the draws after it stay the same. The shelf is
  // listed twice to come up twice as often.
  const bySeed = random.pick([SCENES.shelf, SCENES.shelf, SCENES.display, SCENES.shopFront]);
  return writePng(width, height, [
    [random.pick(WALLS), 0, 0, 1, 1],
    ['#c9c3b8', 0, 0.92, 1, 0.08],
    ...(scene ? SCENES[scene] : bySeed)(random),
  ]);
}

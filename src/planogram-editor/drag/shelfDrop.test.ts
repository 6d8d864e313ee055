/*
 * Checks the arithmetic of a drop on one shared shelf: first the index at which a mass joins, then
 * how far its neighbours move and where the gap is marked.
 */
import { describe, expect, test } from 'vitest';
import { arrangeShelf, positionOnShelf } from './shelfDrop';

/** A shelf of 1,000 mm: A from 0 to 300, B to 500, C to 900. */
const masses = [
  { uid: 'A', x: 0, width: 300 },
  { uid: 'B', x: 300, width: 200 },
  { uid: 'C', x: 500, width: 400 },
];

describe('a drop on a shelf', () => {
  // The middles lie at 150, 400 and 700. When B is dragged only 150 and 700 count, so 690 still
  // gives index 1 and 710 gives 2.
  test.each([
    ['left of the middle of the first mass comes first', 140, undefined, 0],
    ['right of that middle comes second', 160, undefined, 1],
    ['right of the last middle comes last', 950, undefined, 3],
    ['of a mass at its own place leaves it there', 310, 'B', 1],
    ['of a mass just behind its own place leaves it there', 690, 'B', 1],
    ['of a mass behind the last one puts it last', 710, 'B', 2],
  ])('%s', (_name, pointerX, draggedUid, position) => {
    expect(positionOnShelf(masses, pointerX, draggedUid)).toBe(position);
  });
});

describe('while something is dragged over a shelf', () => {
  // Dragging A to 450 offers 100 + 300 = 400 mm. B closes up by 300, the gap opens before C at 500
  // - 300 = 200, and C ends at -300 + 400 = 100. On the overfull shelf, C gets -50 + 400 = 350.
  test.each([
    ['the masses behind it make room', { freeWidth: 100, pointerX: 350 }, [0, 100, 100], { x: 300, width: 100 }],
    ['the gap is marked only under the pointer', { freeWidth: 100, pointerX: 200 }, [0, 100, 100], undefined],
    ['the gap may come last', { freeWidth: 100, pointerX: 950 }, [0, 0, 0], { x: 900, width: 100 }],
    ['nothing moves on a full shelf', { freeWidth: 0, pointerX: 350 }, [0, 0, 0], undefined],
    [
      'a mass of this shelf may take its own width and the free one',
      { freeWidth: 100, draggedUid: 'A', pointerX: 450 },
      [0, -300, 100],
      { x: 200, width: 400 },
    ],
    ['the place that a mass has left is closed', { freeWidth: 100, draggedUid: 'A' }, [0, -300, -300], undefined],
    [
      'on an overfull shelf a mass gets what its own width leaves',
      { freeWidth: -50, draggedUid: 'C', pointerX: 550 },
      [0, 0, 350],
      { x: 500, width: 350 },
    ],
  ])('%s', (_name, hover, offsets, gap) => {
    // A row without a gap leaves the key out of the expected result, so a gap that appears unasked
    // fails the test.
    expect(arrangeShelf({ masses, ...hover })).toEqual({ offsets, ...(gap && { gap }) });
  });

  test('an empty shelf is marked as a whole', () => {
    expect(arrangeShelf({ masses: [], freeWidth: 1000, pointerX: 20 }).gap).toEqual({ x: 0, width: 1000 });
  });
});

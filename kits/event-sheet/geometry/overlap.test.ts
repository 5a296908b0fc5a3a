/*
 * Checks that overlaps and hit points follow an object's outline and not the upright rectangle
 * around it. Helpers build objects from a position and a size, and a table pairs them with the
 * expected answer. The disc near a corner and the box in the notch have overlapping rectangles,
 * but separate outlines.
 */
import { expect, test } from 'vitest';
import { Thing } from '../scene/thing.ts';
import { contains, overlap } from './overlap.ts';

const box = (x: number, y: number, width: number, height: number, angle = 0) =>
  new Thing('box', x, y, { width, height, angle });
const disc = (x: number, y: number, radius: number) =>
  new Thing('disc', x, y, { width: 2 * radius, height: 2 * radius, outline: { radius: 0.5 } });
// An arrow that points to the right: its notch is on the left.
const arrow = (x: number, y: number, width = 100) =>
  new Thing('arrow', x, y, {
    width,
    height: 100,
    outline: {
      corners: [
        [-0.5, -0.5],
        [0.5, 0],
        [-0.5, 0.5],
        [0, 0],
      ],
    },
  });

// The turned box's corner reaches x = 23 - 14.1 = 8.9, past the edge at 10. The disc at 17, 17 is
// 9.9 from the corner at 10, 10, more than its radius of 9.
test.each([
  ['boxes side by side', box(0, 0, 20, 20), box(21, 0, 20, 20), false],
  ['a turned box with a corner in another box', box(0, 0, 20, 20), box(23, 0, 20, 20, 45), true],
  ['one box inside the other', box(0, 0, 100, 100), box(5, 5, 10, 10), true],
  ['crossing bars without a corner in each other', box(0, 0, 100, 10), box(0, 0, 10, 100), true],
  ['a disc near a corner', disc(17, 17, 9), box(0, 0, 20, 20), false],
  ['a disc over an edge', disc(18, 0, 9), box(0, 0, 20, 20), true],
  ['two discs', disc(0, 0, 10), disc(14, 14, 10), true],
  ['a box in the notch of an arrow', arrow(0, 0), box(-40, 0, 20, 20), false],
  ['the same box when the arrow is mirrored', arrow(0, 0, -100), box(-40, 0, 20, 20), true],
])('objects overlap only if their outlines do: %s', (_, a, b, expected) => {
  // Both orders are checked, because a disc and a polygon take another branch when they are
  // swapped.
  expect([overlap(a, b), overlap(b, a)]).toEqual([expected, expected]);
});

test('a rectangle that is turned about its corner contains the right points', () => {
  // Turned by 90 degrees about 10, 0, the bar covers x from 0 to 10 and y from 0 to 100.
  const bar = new Thing('bar', 10, 0, { width: 100, height: 10, angle: 90, originX: 0, originY: 0 });
  expect(contains(bar, { x: 5, y: 50 })).toBe(true);
  expect(contains(bar, { x: 15, y: 50 })).toBe(false);
});

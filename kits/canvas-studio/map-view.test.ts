/*
 * Checks how a map tells taps from drags, and where the view ends up. Each swipe goes through
 * `touch` and `update` as in a running game, so the view has already glided a bit when the finger
 * is released.
 */
import { expect, test } from 'vitest';
import { MapView } from './map-view.ts';

const SIZE = { width: 1600, height: 1111 };
const close = (x: number, y: number) => ({ x: expect.closeTo(x, 2), y: expect.closeTo(y, 2) });

/** Presses at the first point, moves the finger to the other points one by one, and releases it. */
function swipe(map: MapView, ...way: [x: number, y: number][]) {
  const [from, ...on] = way;
  map.touch({ isDown: true, x: from![0], y: from![1] });
  for (const [x, y] of on) {
    // A step of 0.05 seconds covers 8 * 0.05 = 40% of the way to the target. A drag of 100 pixels
    // thus shifts the map by 40, well past the tap limit of 10.
    map.touch({ isDown: true, isBeingDragged: true, x, y });
    map.update(0.05);
  }
  const [x, y] = way[way.length - 1]!;
  return map.touch({ isDown: false, x, y });
}

test('a tap returns the point on the map, and dragging in any direction moves the map', () => {
  const map = new MapView({ width: 800, height: 500 }, SIZE);
  map.centreOn({ x: 700, y: 600 });
  expect(map.toCanvas(700, 600)).toEqual({ x: 400, y: 250 });
  expect(swipe(map, [400, 250], [404, 247])).toEqual({ x: 704, y: 597 });
  for (const to of [
    [300, 250],
    [400, 200],
  ] as [number, number][]) {
    map.centreOn({ x: 700, y: 600 });
    // A finger that returns to its first point has still dragged the map.
    expect(swipe(map, [400, 250], to, [400, 250])).toBeNull();
    map.centreOn({ x: 700, y: 600 });
    expect(swipe(map, [400, 250], to)).toBeNull();
    // A whole second caps the share at 1, so the view reaches its target and the pressed point
    // lies under the finger.
    map.update(1);
    expect(map.toCanvas(700, 600)).toEqual(close(...to));
  }
  // The middle would need a left edge of 1590 - 400 = 1190, but the map ends at 1600 - 800 = 800.
  map.centreOn({ x: 1590, y: 0 });
  expect([map.mapPosX, map.mapPosY]).toEqual([800, 0]);
});

test("if the finger slips sideways but the map doesn't move, the tap counts where the finger was released", () => {
  const map = new MapView({ width: 800, height: 500 }, SIZE);
  // The map can't follow the finger, because its left end is already visible.
  expect(swipe(map, [300, 250], [360, 255])).toEqual({ x: 360, y: 255 });
  expect(swipe(map, [360, 250], [300, 250])).toBeNull();
  map.centreOn({ x: 0, y: 0 });
  // The map is stuck at its top edge here, so only the finger's own 100 pixels downwards rule out
  // a tap.
  expect(swipe(map, [300, 150], [300, 250])).toBeNull();
});

test('a map that is smaller than the canvas is enlarged, and still follows the finger', () => {
  const map = new MapView({ width: 500, height: 1222.1 }, SIZE);
  expect(map.mapScale).toBeCloseTo(1.1);
  map.centreOn({ x: 800, y: 500 });
  // The scale is 1222.1 / 1111 = 1.1, so 220 canvas pixels are 200 map pixels.
  swipe(map, [400, 500], [180, 500]);
  map.update(1);
  expect(map.toCanvas(800, 500).x).toBeCloseTo(250 - 220);
  map.centreOn({ x: 1600, y: 1111 });
  expect(map.toCanvas(1600, 1111)).toEqual(close(500, 1222.1));
});

import { expect, test } from 'vitest';
import { chance } from '../base/chance.ts';
import { body } from './body/body.ts';
import { buildFor } from './body/build.ts';
import { figure, MOODS, PEOPLE, penalty, stand, sway } from './index.ts';
import { inPlace } from './movements/movement.ts';
import { distance, distanceToAll, fieldOf } from './render/field.ts';

test('a figure fits into its picture and stands on the point `foot`', () => {
  for (const pose of [stand, penalty.at(1.2), sway.at(0)].map((pose) => inPlace(pose).pose)) {
    const drawn = figure({ pose, yaw: 30, who: PEOPLE.rusty, px: 48, h: 1.4 });
    const { width, height } = drawn;
    const { data } = drawn.getContext('2d').getImageData(0, 0, width, height);
    const rows = Array.from({ length: height }, (_, y) =>
      data.subarray(y * width * 4, (y + 1) * width * 4).some((v, i) => i % 4 === 3 && v > 128),
    );
    expect(rows[0] || rows.at(-1)).toBe(false);
    expect(Math.abs(rows.lastIndexOf(true) - drawn.foot[1])).toBeLessThan(4);
    expect(rows.filter(Boolean).length).toBeGreaterThan(30);
  }
});

// The renderer skips shapes that are far away. If it skips too many, pictures get cracks and blocky seams.
test('distances near the surface stay exact although far shapes are skipped', () => {
  const { model } = body(penalty.at(0.3), 78, PEOPLE.zola, MOODS.happy, buildFor(250));
  const field = fieldOf(model);
  const all = Int32Array.from(model.shapes.keys());
  const next = chance('points');
  let near = 0;
  for (let i = 0; i < 4000; i++) {
    const [x, y, z] = [next.range(-60, 60), next.range(0, 180), next.range(-40, 40)];
    const exact = distance(field, all, all.length, x, y, z, 1e6);
    if (exact > 3) continue;
    near++;
    expect(distance(field, all, all.length, x, y, z, 4)).toBeCloseTo(exact, 2);
    expect(distanceToAll(field, x, y, z, 4)).toBeCloseTo(exact, 2);
  }
  expect(near).toBeGreaterThan(200);
});

test("a pose whose hand can't reach the place that it holds throws an error", () => {
  expect(() => figure({ pose: { ...stand, holdL: { at: [120, 60, 60] } }, px: 48 })).toThrow('hand');
});

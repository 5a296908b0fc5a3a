import { Material } from '../render/materials.ts';
import type { Part } from '../render/part.ts';

/** A boot on an ankle, with the toes along +z and the sole at −y. `toeUp`: degrees by which the toes bend up. */
export function boot(ankle: Part, toeUp = 0, studs = true): void {
  const toe = ankle.at(0, -3.4, 9.5).turnX(-toeUp);
  ankle.group(Material.boot, (x, y, z) => {
    const bar = (at: number) => Math.abs(z - at + y * 0.55) < 0.95;
    const marked = y < -5 || ((bar(5.4) || bar(2.2)) && Math.abs(x) > 1.8 && y < -0.4);
    return [x, y, marked ? 1 : 0];
  });
  ankle.cone([0, 1.2, -0.6], [0, -2.6, -1.2], 4.5, 4.9);
  ankle.cone([0, -3.4, -1.6], [0.3, -3.6, 8.5], 4.7, 4.9, 3);
  ankle.cone([0, 0, 1], [0.2, -3.2, 9], 4, 3.6, 3);
  toe.cone([0.2, 0, -1], [0.1, -0.7, 5.5], 4.9, 3.9, 2);
  ankle.trim([0, -6.6, 0], [0, -1, 0], 1);
  if (!studs) return;
  ankle.group(Material.sole);
  for (const [x, z] of [
    [-2.6, -3],
    [2.6, -3],
    [-3, 7],
    [3, 7],
    [0, 12],
  ] as const)
    ankle.drum([x, -6, z], [x, -8, z], 1.3, 0.95, 0.2);
}

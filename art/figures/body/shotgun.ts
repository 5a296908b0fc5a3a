import { add3, cross, dot, scale3, sub3, unit3, type Vec3 } from '../../base/maths.ts';
import { direction, type Frame, point, turnX, turnZ } from '../render/frame.ts';
import { Material } from '../render/materials.ts';
import type { Model } from '../render/model.ts';
import type { Props } from './pose.ts';
import type { Skeleton } from './skeleton.ts';

/** A frame at `o` with its z axis along the barrels and its y axis up. */
function lying(o: Vec3, along: Vec3): Frame {
  const z = unit3(along);
  const y = unit3(sub3([0, 1, 0], scale3(z, dot([0, 1, 0], z))));
  return { o, x: cross(y, z), y, z };
}

/** Position of the hinge relative to the trigger. */
const HINGE: Vec3 = [0, 1, 9];

/** A sporting gun with two barrels, one above the other. It is tipped open for loading. */
export function shotgun(model: Model, joints: Skeleton, gun: NonNullable<Props['gun']>): void {
  const at = add3(joints.hips.o, direction(joints.root, ...gun.at));
  const stock = lying(at, direction(joints.root, ...gun.along));
  const on = (f: Frame, x: number, y: number, z: number) => point(f, x, y, z);
  model.group(Material.wood);
  model.chain(
    [on(stock, 0, 2.2, 3), on(stock, 0, -0.6, -7), on(stock, 0, -2.6, -18), on(stock, 0, -4.2, -33)],
    [2.9, 2.3, 3.5, 4.6],
    1.6,
  );
  model.cone(on(stock, 0, 0.4, -20), on(stock, 0, -0.4, -32), 2.6, 3, 2);
  model.group(Material.accessory);
  model.drum(on(stock, 0, -3.6, -35.4), on(stock, 0, -3.2, -32.6), 5.6, 5.5, 0.8);
  model.group(Material.metal);
  model.box(stock, [0, 3.2, 6.4], [2.3, 4.2, 5.6], 1);
  model.ring({ ...turnZ(stock, 90), o: on(stock, 0, -2.4, 1.6) }, [0, 0, 0], 2.4, 3.2, 0.6);
  const front = turnX({ ...stock, o: on(stock, ...HINGE) }, gun.open ?? 0);
  model.group(Material.accessory);
  for (const y of [0.9, 4.3]) model.drum(on(front, 0, y, 1), on(front, 0, y, 62), 1.95, 1.7, 0.3);
  model.box(front, [0, 6.3, 32], [0.7, 0.35, 29.6], 0.3);
  if (gun.loaded) {
    model.group(Material.feather);
    for (const y of [0.9, 4.3]) model.drum(on(front, 0, y, -2.6), on(front, 0, y, 2), 1.8, 1.7, 0.3);
  }
  model.group(Material.wood);
  model.chain([on(front, 0, -0.9, 4), on(front, 0, -1.1, 14), on(front, 0, -0.4, 25)], [3, 3.2, 2.1], 1.4);
  model.group(Material.band).ball(on(front, 0, 7.4, 61), 1);
}

import { add3, dot, unit3, type Vec3 } from '../../base/maths.ts';
import { direction, local, point, turnX, turnY } from '../render/frame.ts';
import { Material } from '../render/materials.ts';
import type { Model } from '../render/model.ts';
import type { Props } from './pose.ts';
import { shotgun } from './shotgun.ts';
import type { Skeleton } from './skeleton.ts';

/** Draws the things that a figure holds. */
export function props(model: Model, joints: Skeleton, { bat, ball, gun }: Props): void {
  const fromHips = (v: Vec3) => add3(joints.hips.o, direction(joints.root, ...v));
  if (bat) {
    const start = fromHips(bat.at);
    const [dx, dy, dz] = unit3(direction(joints.root, ...bat.along));
    const along = (t: number): Vec3 => [start[0] + dx * t, start[1] + dy * t, start[2] + dz * t];
    model.group(Material.wood);
    model.chain([-6, -4.8, -3.5].map(along), [2.3, 2.3, 1.4], 0.5);
    model.chain([-4, 16, 34, 50, 72].map(along), [1.35, 1.5, 2.5, 3.6, 4]);
  }
  if (gun) shotgun(model, joints, gun);
  if (ball) {
    const centre = ball.hand ? point(joints[ball.hand].wrist, ...ball.at) : fromHips(ball.at);
    const turned = turnX(turnY({ ...joints.root, o: centre }, 25), 30);
    const marked = { basketball: onSeam, football: onPatch, baseball: onStitch }[ball.kind];
    model.group(Material.ball, (p) => [0, 0, marked(unit3(local(turned, p))) ? 1 : 0]);
    model.ball(centre, ball.r);
  }
}

const onSeam = ([x, y, z]: Vec3) => Math.abs(x) < 0.05 || Math.abs(y) < 0.05 || Math.abs(Math.abs(z) - 0.62) < 0.045;

const onStitch = ([x, y, z]: Vec3) => Math.abs(z - 0.5 * (x * x - y * y) - 0.3) < 0.07;

// A football's twelve dark patches are at the corners of an icosahedron.
const GOLDEN = (1 + Math.sqrt(5)) / 2;
const PATCHES = [-1, 1].flatMap((a) =>
  [-GOLDEN, GOLDEN].flatMap((b) => [unit3([0, a, b]), unit3([a, b, 0]), unit3([b, 0, a])]),
);
const onPatch = (p: Vec3) => PATCHES.some((patch) => dot(p, patch) > 0.935);

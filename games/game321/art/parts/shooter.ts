import type { Canvas } from '../../../../art/base/canvas.ts';
import { add3, scale3, unit3 } from '../../../../art/base/maths.ts';
import { skeleton } from '../../../../art/figures/body/skeleton.ts';
import { PATTERNS, PEOPLE, type Pose, type Who } from '../../../../art/figures/index.ts';
import { seenAt } from '../../../../art/figures/movements/bat-trail.ts';
import { aiming, raiseGun, reload, STANCE } from '../../../../art/figures/movements/clay-shooting.ts';
import { type Post, placedFigure } from '../../../../art/figures/placed.ts';
import { direction } from '../../../../art/figures/render/frame.ts';

// The shooter stands in the lower left corner and is seen from behind.

export const SHOOTER: Who = {
  ...PEOPLE.mia,
  earmuffs: true,
  accessory: '#2a3046',
  band: '#ff4f8b',
  bulk: 0.95,
  waist: 0.92,
  shirt: ['#ff7a1a', '#ffffff', '#2a3046'],
  pattern: PATTERNS.yoke,
  shorts: ['#3b4a6b', '#3b4a6b'],
  socks: ['#3b4a6b', '#3b4a6b'],
  boots: ['#6b4226', '#e8c89a'],
  cut: { legs: 66, sock: 22 },
  wood: '#b5622a',
};

/** The part of the canvas that each frame covers. It begins in the canvas's lower left corner. */
export const FRAME = { x: 0, y: 318, w: 470, h: 450 };
const PX = 430;
const SPOT = [150, 886] as const;

/** Place of the gun at the shoulder, and distance to the targets, in canvas pixels. */
const GUN = [196, 520] as const;
const DEPTH = 620;
const DEGREES = 180 / Math.PI;

/** Direction of the gun for a place on the canvas: degrees to the right, and degrees up. */
function aimAt(x: number, y: number) {
  const dx = x - GUN[0];
  // The gun never points straight ahead, because the head would hide it.
  const right = Math.max(15 + 0.35 * Math.atan2(dx, DEPTH) * DEGREES, Math.atan2(dx, DEPTH) * DEGREES);
  return { right, up: Math.atan2(GUN[1] - y, Math.hypot(DEPTH, dx)) * DEGREES };
}

const ABOVE = 6;
const yawFor = (right: number) => 180 - right - STANCE;
const cell = (row: number, column: number) => aimAt((column + 0.5) * 160, 768 - (row + 0.5) * 256);

function drawn(pose: Pose, right: number, density: number): Canvas {
  const post: Post = { spot: SPOT, px: PX, yaw: yawFor(right), above: ABOVE, frame: FRAME };
  return placedFigure(post, SHOOTER, pose, {}, density);
}

const CENTRE = aimAt(640, 384);
/** Frames 0 to 9: the shooter raises the gun and points it at the centre of the canvas. */
export const aimFrame = (index: number, density = 1.5) => drawn(raiseGun.at(index), CENTRE.right, density);
/** Frames 0 to 24: the shooter reloads. */
export const reloadFrame = (index: number, density = 1.5) => drawn(reload.at(index), CENTRE.right, density);

/** The shooter aims at one of the 3 × 8 parts of the canvas. Row 0 is the lowest. */
export function turnFrame(row: number, column: number, density = 1.5): Canvas {
  const { right, up } = cell(row, column);
  return drawn(aiming({ up }), right, density);
}

/** Centimetres from the trigger to the muzzle. */
const BARRELS = 72;

/** Canvas position of the muzzle, where flash and smoke appear. */
export function muzzle(row: number, column: number): [x: number, y: number] {
  const { right, up } = cell(row, column);
  const pose = aiming({ up });
  const yaw = yawFor(right);
  const { at, along } = pose.props!.gun!;
  const { root, hips } = skeleton(pose, yaw);
  const end = add3(hips.o, direction(root, ...add3(at, scale3(unit3(along), BARRELS))));
  return seenAt(end, { foot: SPOT, scale: PX / 178, above: ABOVE, yaw });
}

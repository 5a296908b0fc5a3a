import type { Context } from '../../../base/canvas.ts';
import { TAU } from '../../../base/maths.ts';
import { hang, type Piece } from '../piece.ts';
import type { MonsterPictures } from './pictures.ts';

// Draws a monster from its pictures in the same order as the game: legs, arms, body, mouth. `wobble` and `jelly` return
// its motion as numbers, which a game can use for its own sprites.

export interface Moment {
  /** The point of the ground below the monster. */
  x: number;
  y: number;
  state: 'walking' | 'fighting' | 'hurt' | 'flying' | 'lying';
  /** In seconds. A step takes half a second. */
  time?: number;
  /** Height of a flying monster above the ground, in pixels. */
  height?: number;
  /** Scale of the monster's pictures. */
  size?: number;
  /** 1 at the moment of a hit or landing, then down to 0 when the body is at rest again. */
  squash?: number;
  alpha?: number;
}

/** Motion of a walking body: with each step it sinks and gets wider, rises and gets narrower, and rolls to the side. */
export function wobble(time: number): { roll: number; wide: number; high: number; rise: number; step: number } {
  const step = Math.sin(time * TAU);
  const land = Math.abs(step) ** 2;
  return { roll: step * 0.075, wide: 1.045 - land * 0.075, high: 0.955 + land * 0.085, rise: land * 3.2, step };
}

/** Motion of the soft body after a hit. `hit` falls from 1 to 0. */
export function jelly(hit: number): { wide: number; high: number } {
  const swing = hit * Math.cos((1 - hit) * 14);
  return { wide: 1 + 0.34 * swing, high: 1 - 0.3 * swing };
}

/** Degrees by which the limbs are spread: first the one on the right of the picture, then the one on the left. */
const SPREAD = {
  flying: { arms: [132, 132], legs: [40, 40] },
  // The limbs on the left lie on the ground.
  lying: { arms: [86, 4], legs: [50, 0] },
} as const;

export function drawMonster(c: Context, p: MonsterPictures, moment: Moment): void {
  const { x, y, state, time = 0, height = 0, size = 1, squash = 0, alpha = 1 } = moment;
  const { scale, joints } = p;
  const upright = state !== 'flying' && state !== 'lying';
  const walk = upright ? wobble(time) : { roll: 0, wide: 1, high: 1, rise: 0, step: 0 };
  c.save();
  c.globalAlpha = alpha;
  c.translate(x, y);
  c.scale(size, size);
  groundShadow(c, joints.half * scale, height);
  c.translate(0, -height);
  // Height of the body's lower end above the ground.
  const legs = upright ? joints.leg - (joints.hip[1] - joints.bottom) : 0;
  const limb = (piece: Piece, [jx, jy]: readonly [number, number], side: 1 | -1, spread: number) =>
    hang(c, piece, jx * side * scale, -(jy - joints.bottom + legs) * scale, -spread, side);
  if (state === 'flying') c.rotate(-0.5);
  if (state === 'lying') {
    // The monster lies on its back, with its head to the left.
    c.translate(joints.half * 0.3 * scale, -joints.half * 0.86 * scale);
    c.scale(1, 0.86);
    c.rotate(-1.4);
    c.translate(0, (joints.top - joints.bottom) * 0.5 * scale);
  }
  for (const [i, side] of ([1, -1] as const).entries()) {
    const step = side * walk.step;
    const raised = [joints.hip[0], joints.hip[1] + Math.max(0, step) * 3] as const;
    if (upright) limb(p.leg, raised, side, 3.5);
    const arm = state === 'fighting' && side > 0 ? 120 : 35.5 + step * 14;
    limb(p.arm, joints.shoulder, side, upright ? arm : SPREAD[state].arms[i]!);
    if (!upright) limb(p.leg, joints.hip, side, SPREAD[state].legs[i]!);
  }
  c.translate(0, -(legs * scale + walk.rise * scale * 0.4));
  c.rotate(walk.roll);
  const soft = { lying: { wide: 1.04, high: 0.94 }, flying: { wide: 0.93, high: 1.1 } };
  const { wide, high } = upright ? jelly(squash) : soft[state];
  c.scale(walk.wide * wide, walk.high * high);
  const middle = joints.bottom * scale;
  hang(c, upright ? p.walking : p[state], 0, middle);
  if (upright) hang(c, state === 'hurt' ? p.hurtMouth : p.mouth, 0, middle);
  c.restore();
}

function groundShadow(c: Context, half: number, height: number): void {
  const r = half * (1.15 + height / 400);
  c.save();
  c.scale(1, 0.34);
  const fade = c.createRadialGradient(0, 0, 0, 0, 0, r);
  const dark = 0.5 / (1 + height / 90);
  fade.addColorStop(0, `rgba(8,14,46,${dark})`);
  fade.addColorStop(0.6, `rgba(8,14,46,${dark * 0.75})`);
  fade.addColorStop(1, 'rgba(8,14,46,0)');
  c.fillStyle = fade;
  c.beginPath();
  c.arc(r * 0.1, 0, r, 0, TAU);
  c.fill();
  c.restore();
}

import type { Context } from '../../../base/canvas.ts';
import { TAU } from '../../../base/maths.ts';
import { inBody, LIMB_PIVOT, type MonsterPictures } from './pictures.ts';

// Puts a monster together from its pictures as the game does: legs, arms, body, mouth. All motion is in numbers here, so
// that a game can use the same curves for its sprites.

export interface Moment {
  /** The spot on the ground below the monster. */
  x: number;
  y: number;
  state: 'walking' | 'fighting' | 'hurt' | 'flying' | 'lying';
  /** Seconds; a step takes half of one. */
  time?: number;
  /** Pixels above the ground, for a flying one. */
  height?: number;
  /** Picture size against the monster's pictures. */
  size?: number;
  /** 1: just hit or landed, 0: at rest again. */
  squash?: number;
  alpha?: number;
}

/** Steps of a walk: the body sinks and widens on each foot, and rolls from one to the other. */
export function wobble(time: number): { roll: number; wide: number; high: number; rise: number; step: number } {
  const step = Math.sin(time * TAU);
  const land = Math.abs(step) ** 2;
  return { roll: step * 0.075, wide: 1.045 - land * 0.075, high: 0.955 + land * 0.085, rise: land * 3.2, step };
}

/** A jelly's answer to a blow: `hit` falls from 1 to 0. */
export function jelly(hit: number): { wide: number; high: number } {
  const swing = hit * Math.cos((1 - hit) * 14);
  return { wide: 1 + 0.34 * swing, high: 1 - 0.3 * swing };
}

export function drawMonster(c: Context, p: MonsterPictures, moment: Moment): void {
  const { x, y, state, time = 0, height = 0, size = 1, squash = 0, alpha = 1 } = moment;
  const { scale, joints } = p;
  const upright = state === 'walking' || state === 'fighting' || state === 'hurt';
  const walk = upright ? wobble(time) : { roll: 0, wide: 1, high: 1, rise: 0, step: 0 };
  const soft = jelly(squash);
  c.save();
  c.globalAlpha = alpha;
  c.translate(x, y);
  c.scale(size, size);
  groundShadow(c, joints.half * scale, height);
  // How high the body's lower end stands.
  const legs = upright ? joints.leg - (joints.hip[1] - joints.bottom) : 0;
  c.translate(0, -height);
  const limb = (picture: typeof p.arm, at: [number, number], mirrored: boolean, angle: number) => {
    c.save();
    c.translate(at[0] * (mirrored ? -1 : 1) * scale, -(at[1] - joints.bottom + legs) * scale);
    if (mirrored) c.scale(-1, 1);
    c.rotate(angle);
    c.drawImage(picture, -LIMB_PIVOT[0] * picture.width, -LIMB_PIVOT[1] * picture.height);
    c.restore();
  };
  if (state === 'flying') c.rotate(-0.5);
  if (state === 'lying') {
    // On its back, the head to the left.
    c.translate(joints.half * 0.3 * scale, -joints.half * scale);
    c.scale(1, 0.86);
    c.rotate(-1.32);
    c.translate(0, (joints.top - joints.bottom) * 0.5 * scale);
  }
  if (upright) {
    const lift = (k: number): [number, number] => [joints.hip[0], joints.hip[1] + Math.max(0, k * walk.step) * 3];
    limb(p.leg, lift(1), false, -0.06);
    limb(p.leg, lift(-1), true, -0.06);
  }
  const swing = state === 'fighting' ? -2.1 : -0.62 - walk.step * 0.24;
  const flail = state === 'flying' ? -2.3 : state === 'lying' ? -1.5 : 0;
  limb(p.arm, joints.shoulder, false, flail || swing);
  limb(p.arm, joints.shoulder, true, flail || -0.62 + walk.step * 0.24);
  if (!upright) {
    limb(p.leg, joints.hip, false, -0.7);
    limb(p.leg, joints.hip, true, -0.7);
  }
  c.translate(0, -(legs * scale + walk.rise * scale * 0.4));
  c.rotate(walk.roll);
  const flat = state === 'lying' ? { wide: 1.04, high: 0.94 } : state === 'flying' ? { wide: 0.93, high: 1.1 } : soft;
  c.scale(walk.wide * flat.wide, walk.high * flat.high);
  const [bx, by] = inBody([0, joints.bottom], p);
  const body = state === 'flying' ? p.flying : state === 'lying' ? p.lying : p.walking;
  c.drawImage(body, -bx, -by);
  if (upright) c.drawImage(state === 'hurt' ? p.hurtMouth : p.mouth, -bx, -by);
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

import { distanceToAll, fieldOf } from '../../render/field.ts';
import { frame } from '../../render/frame.ts';
import { Material } from '../../render/materials.ts';
import { Model } from '../../render/model.ts';
import { Part } from '../../render/part.ts';
import { eyeball } from '../eyeball.ts';
import { BODIES } from './bodies.ts';
import type { Monster } from './monster.ts';
import { ORNAMENTS } from './ornaments.ts';

export type Mood = 'fierce' | 'shocked' | 'dazed';

/** Positions on a monster's body, in units from its middle. `half` is half the body's width. */
export interface Joints {
  top: number;
  bottom: number;
  half: number;
  shoulder: [x: number, y: number];
  hip: [x: number, y: number];
  /** Length from the hip to the sole. */
  leg: number;
}

/** Measures how far the skin reaches forward, up, down and to the side. */
function measure(model: Model) {
  const field = fieldOf(model);
  const reach = (x: number, y: number, dx: number, dy: number, dz: number, z = 0) => {
    let t = 60;
    for (let i = 0; i < 60 && t > 0; i++) {
      const d = distanceToAll(field, x + dx * t, y + dy * t, z + dz * t, 80);
      if (d < 0.1) return t;
      t -= d * 0.9;
    }
    return 0;
  };
  return {
    front: (x: number, y: number) => reach(x, y, 0, 0, 1),
    top: reach(0, 0, 0, 1, 0),
    bottom: -reach(0, 0, 0, -1, 0),
    halfAt: (y: number) => reach(0, y, 1, 0, 0),
  };
}

/** The body with its eyes, but without mouth and limbs, which the game attaches. */
export function monsterBody(monster: Monster, mood: Mood = 'fierce'): { model: Model; joints: Joints } {
  const model = new Model();
  const b = new Part(model, frame());
  const [mouthY, mouthHalf] = monster.mouthAt;
  b.group(Material.skin, (x, y, z) => [x / mouthHalf, (y - mouthY) / mouthHalf, z > 0 ? 1 : -1]);
  BODIES[monster.body](b);
  const skin = measure(model);
  const half = skin.halfAt(0);
  for (const name of monster.ornaments ?? []) ORNAMENTS[name](b, skin.top, half, skin.front);
  eyes(b, monster, mood, skin.front);
  const { thick, long } = monster.leg ?? LEG;
  const shoulderY = -1;
  const hipY = skin.bottom + 4;
  return {
    model,
    joints: {
      top: skin.top,
      bottom: skin.bottom,
      half,
      shoulder: [skin.halfAt(shoulderY) - 2.5, shoulderY],
      hip: [Math.max(6, skin.halfAt(hipY) * 0.56), hipY],
      leg: long + thick * 0.95,
    },
  };
}

function eyes(b: Part, { eyes: look }: Monster, mood: Mood, front: (x: number, y: number) => number): void {
  const { count, size: r, y, apart = r * 1.04, stalk = 0, frown = 0, open = 1 } = look;
  const places = count === 1 ? [0] : count === 2 ? [-apart, apart] : [-apart * 1.9, 0, apart * 1.9];
  for (const x of places) {
    const side = Math.sign(x) || 1;
    const middle = count === 3 && x === 0;
    const size = middle ? r * 1.22 : r;
    const z = stalk ? 3 : front(x, y) - size * 0.5;
    const up = y + stalk;
    if (stalk) {
      b.group(Material.skin);
      b.cone([x * 0.6, y - 6, 0], [x, up - 2, 1], 3.6, 2.8);
      b.ball([x, up, z - 1.6], size * 1.12, 2);
    }
    const shut = mood === 'dazed' ? 0.86 : mood === 'shocked' ? 1.2 : open;
    eyeball(b.at(x, up, z).turnY(x * 0.9), {
      r: size,
      iris: mood === 'shocked' ? 1.3 : 0.85,
      look: [count === 1 ? 0 : side * -0.2, mood === 'fierce' ? -0.24 : 0],
      lid: shut < 1.1 ? 0.955 - 0.85 * shut : 0,
      slant: count === 1 || middle ? 0 : side * (mood === 'dazed' ? -14 : frown),
    });
  }
}

const LEG = { thick: 5, long: 9 };

/** An arm that hangs from the origin, with a fist or claws. */
export function monsterArm({ arm = { thick: 4, long: 17 } }: Monster): Model {
  const model = new Model();
  const a = new Part(model, frame());
  const { thick: r, long } = arm;
  a.group(Material.skin, () => [9, 9, -1]);
  a.chain(
    [
      [0, 0, 0],
      [2.4, -long * 0.55, 1],
      [0.6, -long, 3],
    ],
    [r, r * 0.92, r],
    2,
  );
  a.oval([0.4, -long - r * 0.7, 3.4], [r * 1.5, r * 1.42, r * 1.4], 1.6);
  if (arm.claws) {
    a.group(Material.accessory);
    for (const k of [-1, 0, 1])
      a.cone([k * r * 0.86, -long - r * 1.6, 4.6], [k * r * 1.1, -long - r * 2.8, 5.4], r * 0.42, 0.4);
  } else
    for (const k of [-1, 0, 1]) {
      a.group(Material.skin, () => [9, 9, -1]);
      a.ball([k * r * 0.8, -long - r * 1.3, 4 + r * 0.9], r * 0.62);
    }
  return model;
}

/** A leg that hangs from the origin, on a broad foot with toes. */
export function monsterLeg({ leg = LEG }: Monster): Model {
  const model = new Model();
  const l = new Part(model, frame());
  const { thick: r, long } = leg;
  l.group(Material.skin, () => [9, 9, -1]);
  l.cone([0, 0, 0], [0, -long, 0], r, r * 0.94);
  l.oval([0.6, -long - r * 0.3, 3.4], [r * 1.42, r * 0.92, r * 1.7], 2);
  l.trim([0, -long - r * 0.95, 0], [0, -1, 0], 1);
  l.group(Material.accessory);
  for (const k of [-1, 0, 1])
    l.ball([0.6 + k * r * 0.86, -long - r * 0.5, 3.4 + r * (1.55 - Math.abs(k) * 0.24)], r * 0.36);
  return model;
}

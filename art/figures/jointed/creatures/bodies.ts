import { clamp, type Vec3 } from '../../../base/maths.ts';
import { bare } from '../../body/anatomy.ts';
import { boot } from '../../body/boot.ts';
import { type Frame, frame, turnY } from '../../render/frame.ts';
import { Material } from '../../render/materials.ts';
import { Join, Model } from '../../render/model.ts';
import { Part, type Side } from '../../render/part.ts';
import type { Creature, CreatureMood } from './creature.ts';
import { eyes } from './eyes.ts';
import { Skull } from './skull.ts';

// A creature is 76 units high, from its soles to the top of a round head. The origin of each piece is its joint, so
// that a game can join the pieces and turn them.

export const TALL = 76;

/** Positions of the joints: x to the creature's left, y above the soles, z forward. */
export const JOINTS = {
  neck: [0, 35, 1],
  shoulder: [12.8, 30, 0],
  hip: [6.2, 16.5, 0],
  tail: [0, 19, -8],
} as const satisfies Record<string, Vec3>;

/** Height of the skull's centre above the neck. */
const SKULL = 15.5;

const facing = (yaw: number): Frame => turnY(frame(), yaw);

export function headModel(creature: Creature, yaw: number, mood?: CreatureMood): Model {
  const c = mood ? inMood(creature, mood) : creature;
  const model = new Model();
  const head = new Part(model, facing(yaw)).at(0, SKULL, 0);
  const skull = new Skull(head, c.head);
  skull.skin(c.mouth, c.marks, c.soft);
  if (c.mouth) skull.bite(c.mouth);
  eyes(skull, c.eyes);
  for (const grow of c.grows ?? []) grow(head);
  return model;
}

/** Happy: mouth and eyes wide open, with the corners of the mouth up. Sad: corners down, and hanging eyelids. */
function inMood(c: Creature, mood: CreatureMood): Creature {
  const { mouth, eyes: look } = c;
  const happy = mood === 'happy';
  return {
    ...c,
    mouth: mouth && {
      ...mouth,
      open: happy ? Math.max(7, mouth.open * 1.15) : Math.min(5, mouth.open),
      smile: happy ? Math.max(5, (mouth.smile ?? 2) + 2) : -4.5,
      tongue: happy && mouth.tongue,
    },
    eyes: {
      ...look,
      lid: happy ? Math.min(0.1, look.lid ?? 0.2) : Math.max(0.34, look.lid ?? 0.2),
      slant: happy ? 0 : -22,
      look: happy ? look.look : [look.look?.[0] ?? 0.16, -0.35],
    },
  };
}

/** Chest and hips in vest and shorts. The origin is the point of the ground below them. */
export function trunkModel(c: Creature, yaw: number): Model {
  const model = new Model();
  const trunk = new Part(model, facing(yaw)).at(0, 2.5, 0);
  const { bulk = 1 } = c;
  const w = 12.4 * bulk;
  const d = 10 * bulk;
  trunk.group(Material.skin, bare);
  trunk.oval([0, 27, 0], [w * 1.02, 8.5, d * 0.94]);
  for (const k of [-1, 1]) trunk.ball([k * (w - 0.6), 29, 0], 5.3, 3);
  trunk.group(Material.shirt, (x, y, z) => [x / w, clamp((y - 12.6) / 15.5), z]);
  trunk.oval([0, 23.5, 0], [w * 1.06, 12.5, d * 1.07]);
  trunk.oval([0, 17, 0], [w * 1.03, 8, d * 1.05], 5);
  for (const k of [-1, 1]) trunk.ball([k * (w + 2.4), 31.5, 0], 6.4, 1, Join.cut); // arm holes
  trunk.oval([0, 36.5, 0.6], [w * 0.66, 5, d * 0.9], 1, Join.cut);
  trunk.trim([0, 14.2, 0], [0, -1, 0], 0.8);
  trunk.group(Material.shorts, (x, y, z) => [x, y, Math.atan2(z, Math.abs(x)) / 1.57]);
  trunk.oval([0, 15.5, 0], [w * 0.98, 6, d]);
  return model;
}

/** An arm that hangs from its shoulder. `lift`: degrees by which it is raised forward. 180 is straight up. */
export function armModel(c: Creature, yaw: number, side: Side, { lift = 0, elbow = 24, out = 14 } = {}): Model {
  const model = new Model();
  const { bulk = 1 } = c;
  const thick = 0.92 * (0.55 + 0.45 * bulk);
  const upper = new Part(model, facing(yaw), 1, side).turnX(-lift).turnZ(out);
  const fore = upper.at(0, -8, 0).turnX(-elbow);
  const wrist = fore.at(0, -8, 0);
  model.group(Material.skin, bare);
  upper.cone([0, 0, 0], [0, -8, 0], 4.4 * thick, 3.6 * thick);
  fore.cone([0, 0, 0], [0, -7.5, 0], 3.7 * thick, 4.1 * thick, 2);
  // A paw: a thick palm, three fingers and a thumb.
  wrist.oval([0, -2.6, 0.4], [4.1 * thick, 4.9 * thick, 4.9 * thick], 2.5);
  for (const [i, spread] of [-22, 0, 22].entries()) {
    const finger = wrist.at(0, -4.5, (i - 1) * -3.1 * thick).turnX(spread);
    finger.cone([0, 0, 0], [0.6, -5.2 * thick, 0], 2.15 * thick, 1.8 * thick, 0.7);
  }
  wrist.cone([-1.6, -1, 3.2 * thick], [-2.2, -3.4, 7 * thick], 2 * thick, 1.7 * thick, 0.8);
  if (!c.horn) return model;
  model.group(Material.band);
  for (const [i, spread] of [-22, 0, 22].entries()) {
    const finger = wrist.at(0, -4.5, (i - 1) * -3.1 * thick).turnX(spread);
    finger.cone([0.5, -6 * thick, 0], [0.9, -8.4 * thick, 0.2], 1.15 * thick, 0.25);
  }
  return model;
}

/** A short leg with sock and shoe that hangs from its hip. */
export function legModel(c: Creature, yaw: number, side: Side, { lift = 0, knee = 0 } = {}): Model {
  const model = new Model();
  const { bulk = 1 } = c;
  const thigh = new Part(model, facing(yaw + side * 10), 1, side).turnX(-lift);
  const shin = thigh.at(0, -5, 0).turnX(knee);
  thigh.group(Material.shorts, (x, _y, z) => [x, 0, Math.atan2(z, Math.abs(x)) / 1.57]);
  thigh.drum([0, 2.5, 0], [0.3, -4.4, 0], 5.6 * bulk, 6.6 * bulk, 0.9);
  model.group(Material.skin, bare);
  shin.cone([0, 1, 0], [0, -6, 0], 3.9, 3.5);
  shin.group(Material.sock, (_x, y) => [0, (-y - 3.6) / 4, 0]);
  shin.drum([0, -3.6, 0], [0, -8, 0], 4.1, 3.9, 0.7);
  boot(new Part(model, shin.at(0, -7.9, 0).frame, 0.56, side), 0, false);
  return model;
}

export function tailModel(c: Creature, yaw: number): Model {
  const model = new Model();
  const { tail } = c;
  if (!tail) return model;
  const root = new Part(model, facing(yaw));
  const way = tail.way.map((p): Vec3 => [...p]);
  root.group(Material.skin, bare);
  root.chain(
    way,
    way.map((_, i) => tail.thick * (1 - (0.78 * i) / (way.length - 1))),
    1.5,
  );
  const end = way.at(-1)!;
  if (tail.tip === 'tuft') {
    root.group(Material.hair);
    root.wool(end, [4.4, 5, 4.4], 0.7, 0.42);
  }
  if (tail.tip === 'arrow') {
    root.group(Material.band);
    root.cone([end[0], end[1] - 1, end[2]], [end[0], end[1] + 7, end[2] - 3], 4.2, 0.5);
  }
  return model;
}

import { numberTexture } from '../../figure.ts';
import type { Model } from '../../render/model.ts';
import { paint } from '../../render/paint.ts';
import type { Kit } from '../../who.ts';
import { type Piece, pieceOf, type Room, sizeOf } from '../piece.ts';
import { armModel, headModel, legModel, TALL, tailModel, trunkModel } from './bodies.ts';
import { type Creature, type CreatureMood, colours } from './creature.ts';

export interface Seen {
  /** Height of a creature with a round head, in pixels. */
  px: number;
  kit?: Kit;
  /** Degrees: 0 faces the viewer, 90 faces right, and negative values face left. */
  yaw?: number;
  density?: number;
}

export type PieceName = 'tail' | 'farArm' | 'farLeg' | 'nearLeg' | 'trunk' | 'head' | 'nearArm';

/** Degrees by which the camera looks up. It is negative: the camera looks down a little. */
export const PITCH = -5;

const ROOM: Record<PieceName, Room> = {
  head: [40, 62, 40, 12],
  trunk: [24, 42, 24, 4],
  nearArm: [36, 36, 36, 36],
  farArm: [36, 36, 36, 36],
  nearLeg: [18, 8, 18, 20],
  farLeg: [18, 8, 18, 20],
  tail: [40, 34, 40, 26],
};

/** Pixels per unit. */
const scaleOf = ({ px, density = 1 }: Seen) => (px * density) / TALL;

/** Width and height of a piece's picture. */
export const pieceSize = (name: PieceName, seen: Seen) => sizeOf(ROOM[name], scaleOf(seen));

/** Position of the joint in a piece's picture. */
export const pieceJoint = (name: PieceName, seen: Seen): [x: number, y: number] => {
  const [left, up] = ROOM[name];
  return [Math.ceil(left * scaleOf(seen)), Math.ceil(up * scaleOf(seen))];
};

/**
 * For limbs: `lift` is 0 for a hanging limb, 90 for one that points forward, and 180 for one that points up. `bend`
 * bends elbow or knee, `out` moves arms away from the body. For heads: the mood.
 */
export interface Attitude {
  lift?: number;
  bend?: number;
  out?: number;
  mood?: CreatureMood;
}

export function piece(
  c: Creature,
  name: PieceName,
  seen: Seen,
  { lift = 0, bend = 24, out = 14, mood }: Attitude = {},
): Piece {
  const { px, kit = {}, yaw = 38, density = 1 } = seen;
  const near = yaw >= 0 ? -1 : 1;
  const far = near === 1 ? -1 : 1;
  const models: Record<PieceName, () => Model> = {
    head: () => headModel(c, yaw, mood),
    trunk: () => trunkModel(c, yaw),
    nearArm: () => armModel(c, yaw, near, { lift, elbow: bend, out }),
    farArm: () => armModel(c, yaw, far, { lift, elbow: bend, out }),
    nearLeg: () => legModel(c, yaw, near, { lift, knee: bend }),
    farLeg: () => legModel(c, yaw, far, { lift, knee: bend }),
    tail: () => tailModel(c, yaw),
  };
  const who = colours(c, kit, name.endsWith('Leg'));
  return pieceOf(models[name](), ROOM[name], { scale: scaleOf(seen), pitch: PITCH }, (surface, fine) =>
    paint(surface, who, {
      fine,
      line: density * Math.max(0.85, px / 130),
      innerLine: density * Math.max(0.5, px / 190),
      step: 2.2,
      number: name === 'trunk' && who.number !== undefined ? numberTexture(who) : undefined,
      chestNumber: 1.05,
    }),
  );
}

/** All pieces, from back to front. */
export const ORDER: readonly PieceName[] = ['tail', 'farArm', 'farLeg', 'nearLeg', 'trunk', 'head', 'nearArm'];

export type Attitudes = Partial<Record<PieceName, Attitude>>;

export const pieces = (c: Creature, seen: Seen, attitudes: Attitudes = {}): Record<PieceName, Piece> =>
  Object.fromEntries(
    ORDER.map((name) => [name, piece(c, name, seen, attitudes[name] ?? (name.endsWith('Leg') ? { bend: 0 } : {}))]),
  ) as Record<PieceName, Piece>;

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
  /** Degrees: 0 looks at us, 90 to the right; negative to the left. */
  yaw?: number;
  density?: number;
}

export type PieceName = 'tail' | 'farArm' | 'farLeg' | 'nearLeg' | 'trunk' | 'head' | 'nearArm';

/** Degrees by which the eye looks down, negative. */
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

/** Where in a piece's picture its joint is. */
export const pieceJoint = (name: PieceName, seen: Seen): [x: number, y: number] => {
  const [left, up] = ROOM[name];
  return [Math.ceil(left * scaleOf(seen)), Math.ceil(up * scaleOf(seen))];
};

/** A limb: `lift` 0 hangs down, 90 reaches ahead, 180 up. A head: its mood. */
export interface Attitude {
  lift?: number;
  bend?: number;
  out?: number;
  mood?: CreatureMood;
}

/** Draws one piece. */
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

/** From the back to the front. */
export const ORDER: readonly PieceName[] = ['tail', 'farArm', 'farLeg', 'nearLeg', 'trunk', 'head', 'nearArm'];

export type Attitudes = Partial<Record<PieceName, Attitude>>;

/** All pieces of a creature. */
export const pieces = (c: Creature, seen: Seen, attitudes: Attitudes = {}): Record<PieceName, Piece> =>
  Object.fromEntries(
    ORDER.map((name) => [name, piece(c, name, seen, attitudes[name] ?? (name.endsWith('Leg') ? { bend: 0 } : {}))]),
  ) as Record<PieceName, Piece>;

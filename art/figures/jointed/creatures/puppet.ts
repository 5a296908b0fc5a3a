import { type Canvas, type Context, newCanvas } from '../../../base/canvas.ts';
import { numberTexture } from '../../figure.ts';
import { render } from '../../render/march.ts';
import type { Model } from '../../render/model.ts';
import { paint } from '../../render/paint.ts';
import type { Kit } from '../../who.ts';
import { armModel, headModel, JOINTS, legModel, TALL, tailModel, trunkModel } from './bodies.ts';
import { type Creature, colours } from './creature.ts';

/** A piece of a creature and the joint it turns about, in pixels of its picture. */
export interface Piece {
  canvas: Canvas;
  joint: [x: number, y: number];
}

export interface Seen {
  /** Height of a creature with a round head, in pixels. */
  px: number;
  kit?: Kit;
  /** Degrees: 0 looks at us, 90 to the right; negative to the left. */
  yaw?: number;
  density?: number;
}

export type PieceName = 'tail' | 'farArm' | 'farLeg' | 'nearLeg' | 'trunk' | 'head' | 'nearArm';

const PITCH = -5;

/** Room around a joint in units: left, up, right, down. */
const ROOM: Record<PieceName, readonly [number, number, number, number]> = {
  head: [40, 62, 40, 12],
  trunk: [24, 42, 24, 4],
  nearArm: [36, 36, 36, 36],
  farArm: [36, 36, 36, 36],
  nearLeg: [18, 8, 18, 20],
  farLeg: [18, 8, 18, 20],
  tail: [40, 34, 40, 26],
};

/** Draws one piece. `lift` and `bend` pose a limb: 0 hangs down, 90 reaches ahead, 180 up. */
export function piece(c: Creature, name: PieceName, seen: Seen, { lift = 0, bend = 24, out = 14 } = {}): Piece {
  const { px, kit = {}, yaw = 38, density = 1 } = seen;
  const tall = px * density;
  const scale = tall / TALL;
  const fine = tall < 200 ? 4 : 3;
  const near = yaw >= 0 ? -1 : 1;
  const models: Record<PieceName, () => Model> = {
    head: () => headModel(c, yaw),
    trunk: () => trunkModel(c, yaw),
    nearArm: () => armModel(c, yaw, near, { lift, elbow: bend, out }),
    farArm: () => armModel(c, yaw, near === 1 ? -1 : 1, { lift, elbow: bend, out }),
    nearLeg: () => legModel(c, yaw, near, { lift, knee: bend }),
    farLeg: () => legModel(c, yaw, near === 1 ? -1 : 1, { lift, knee: bend }),
    tail: () => tailModel(c, yaw),
  };
  const [left, up, right, down] = ROOM[name].map((v) => Math.ceil(v * scale)) as [number, number, number, number];
  const w = left + right;
  const h = up + down;
  const at: [number, number, number] = [(right - left) / 2 / scale, (up - down) / 2 / scale, 0];
  const surface = render(
    models[name](),
    w * fine,
    h * fine,
    { pitch: PITCH, at, scale: scale * fine },
    { coarse: fine },
  );
  const who = colours(c, kit, name.endsWith('Leg'));
  const canvas = paint(surface, who, {
    fine,
    line: density * Math.max(0.85, px / 130),
    innerLine: density * Math.max(0.5, px / 190),
    step: 2.2,
    number: name === 'trunk' && who.number !== undefined ? numberTexture(who) : undefined,
    chestNumber: 1.05,
  });
  return trimmed(canvas, [left, up]);
}

/** Cuts transparent borders away. */
function trimmed(canvas: Canvas, joint: [number, number]): Piece {
  const { width, height } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, width, height);
  let [l, t, r, b] = [width, height, 0, 0];
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      if (!data[(y * width + x) * 4 + 3]) continue;
      l = Math.min(l, x);
      t = Math.min(t, y);
      r = Math.max(r, x + 1);
      b = Math.max(b, y + 1);
    }
  if (r <= l) return { canvas: newCanvas(1, 1)[0], joint: [0, 0] };
  const [cut, context] = newCanvas(r - l, b - t);
  context.drawImage(canvas, -l, -t);
  return { canvas: cut, joint: [joint[0] - l, joint[1] - t] };
}

export type Limbs = Partial<Record<PieceName, { lift?: number; bend?: number; out?: number }>>;

/** All pieces of a creature, its limbs in the given attitudes. */
export const pieces = (c: Creature, seen: Seen, limbs: Limbs = {}): Record<PieceName, Piece> =>
  Object.fromEntries(
    ORDER.map((name) => [name, piece(c, name, seen, limbs[name] ?? (name.endsWith('Leg') ? { bend: 0 } : {}))]),
  ) as Record<PieceName, Piece>;

/** Degrees each piece is turned about its joint, clockwise on the screen, and how the whole body stands. */
export type Joints = Partial<Record<PieceName, number>> & { lean?: number; squash?: number };

const ORDER: PieceName[] = ['tail', 'farArm', 'farLeg', 'nearLeg', 'trunk', 'head', 'nearArm'];

/** Where a piece hangs, in units right of and above the middle between the soles. */
export function jointOf(name: PieceName, yaw: number): [x: number, y: number] {
  const far = name.startsWith('far') ? 1 : -1;
  const side = yaw >= 0 ? far : -far;
  const at = name.endsWith('Arm')
    ? JOINTS.shoulder
    : name.endsWith('Leg')
      ? JOINTS.hip
      : JOINTS[name === 'tail' ? 'tail' : 'neck'];
  if (name === 'trunk') return [0, 0];
  const turn = (yaw * Math.PI) / 180;
  const x = name === 'head' || name === 'tail' ? 0 : at[0] * side;
  const depth = at[2] * Math.cos(turn) - x * Math.sin(turn);
  return [x * Math.cos(turn) + at[2] * Math.sin(turn), at[1] + depth * Math.sin((PITCH * Math.PI) / 180)];
}

/** Puts the pieces together with the soles' middle at x, y. */
export function drawPuppet(
  c: Context,
  pieces: Partial<Record<PieceName, Piece>>,
  x: number,
  y: number,
  { px, yaw = 38, density = 1 }: Seen,
  joints: Joints = {},
): void {
  const unit = (px * density) / TALL;
  const { lean = 0, squash = 1 } = joints;
  c.save();
  c.translate(x, y);
  c.rotate((lean * Math.PI) / 180);
  c.scale(2 - squash, squash);
  for (const name of ORDER) {
    const part = pieces[name];
    if (!part) continue;
    const [jx, jy] = jointOf(name, yaw);
    c.save();
    c.translate(jx * unit, -jy * unit);
    c.rotate(((joints[name] ?? 0) * Math.PI) / 180);
    c.drawImage(part.canvas, -part.joint[0], -part.joint[1]);
    c.restore();
  }
  c.restore();
}

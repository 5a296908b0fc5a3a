import type { Context } from '../../../base/canvas.ts';
import { hang, type Piece } from '../piece.ts';
import { JOINTS, TALL } from './bodies.ts';
import { ORDER, PITCH, type PieceName, type Seen } from './pieces.ts';

/**
 * Degrees by which each piece turns about its joint, clockwise on the screen.
 * `lean` turns the whole body in the same way, and `squash` below 1 makes it lower and wider.
 */
export type Joints = Partial<Record<PieceName, number>> & { lean?: number; squash?: number };

/** Position of a piece's joint in the picture, in units to the right of and above the point between the soles. */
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

/** Draws all pieces of a creature that stands at x, y. */
export function drawCreature(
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
    hang(c, part, jx * unit, -jy * unit, joints[name]);
  }
  c.restore();
}

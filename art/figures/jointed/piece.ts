import type { Canvas, Context } from '../../base/canvas.ts';
import { render } from '../render/march.ts';
import type { Model } from '../render/model.ts';
import type { Surface } from '../render/surface.ts';

// Jointed figures consist of several pictures. Each one turns about its joint.

export interface Piece {
  canvas: Canvas;
  /** Position of the joint, in pixels of the picture. */
  joint: readonly [x: number, y: number];
}

/** Space around the joint in a piece's picture, in units of the figure. It is the same for all figures of a kind. */
export type Room = readonly [left: number, up: number, right: number, down: number];

const inPixels = (room: Room, scale: number) =>
  room.map((v) => Math.ceil(v * scale)) as [number, number, number, number];

/** Width and height of a piece's picture. Recipes need them before the picture is drawn. */
export function sizeOf(room: Room, scale: number): { w: number; h: number } {
  const [left, up, right, down] = inPixels(room, scale);
  return { w: left + right, h: up + down };
}

interface View {
  /** Pixels per unit. */
  scale: number;
  /** Degrees by which the camera looks up. */
  pitch: number;
}

/** Draws a model whose origin is its joint. The surface has `fine` × `fine` pixels for each pixel of the picture. */
export function pieceOf(
  model: Model,
  room: Room,
  { scale, pitch }: View,
  paint: (surface: Surface, fine: number) => Canvas,
): Piece {
  const fine = scale < 2.4 ? 4 : 3;
  const [left, up, right, down] = inPixels(room, scale);
  const surface = render(
    model,
    (left + right) * fine,
    (up + down) * fine,
    { pitch, at: [(right - left) / 2 / scale, (up - down) / 2 / scale, 0], scale: scale * fine },
    { coarse: fine },
  );
  return { canvas: paint(surface, fine), joint: [left, up] };
}

/** Draws a piece with its joint at x, y, turned clockwise by `degrees`. `side` −1 mirrors it. */
export function hang(c: Context, { canvas, joint }: Piece, x: number, y: number, degrees = 0, side: 1 | -1 = 1): void {
  c.save();
  c.translate(x, y);
  c.scale(side, 1);
  c.rotate((degrees * Math.PI) / 180);
  c.drawImage(canvas, -joint[0], -joint[1]);
  c.restore();
}

import { netSprite } from '../rules/pitch.ts';
import { state } from '../rules/state.ts';
import { loadedPictures } from './pictures.ts';

// The net hangs between the goal's frame and its back, and swings when the ball hits it.

type Context = CanvasRenderingContext2D;
/** In pixels of the canvas. */
export type Box = readonly [left: number, top: number, right: number, bottom: number];

const swing = { force: 0, time: 0, x: 0.5, y: 0.5 };

/** Lets the net swing after a hit. `x` and `y` are the place of the hit, from 0 at the left and the top to 1. */
export function swingNet(x: number, y: number, force: number): void {
  Object.assign(swing, { x, y, force, time: 0 });
}

export function updateNet(): void {
  if (!swing.force) return;
  swing.time += state.step;
  if (swing.time > 1.1) swing.force = 0;
}

const COLUMNS = 30;
const ROWS = 11;

/**
 * How freely a point of the net moves. `t` goes from 0 at one edge to 1 at the other. The edges are tied to the frame.
 */
const loose = (t: number): number => Math.min(1, 7 * t * (1 - t));

/** How far a hit pushes out a point of the back. The push is strongest at the place of the hit. */
function dent(u: number, v: number): number {
  if (!swing.force) return 0;
  const { x, y, time, force } = swing;
  const far = ((u - x) * 3) ** 2 + (v - y) ** 2;
  return loose(u) * loose(v) * force * Math.exp(-far * 5 - time * 3.2) * Math.cos(time * 17);
}

/** Draws an upright strip of the net's picture. */
function strip(context: Context, u: number, part: number, x1: number, x2: number, top: number, bottom: number): void {
  const { file, x, y, w, h } = netSprite;
  const sheet = loadedPictures.sprites[file];
  if (!sheet || x2 - x1 < 0.05) return;
  context.drawImage(sheet, x + u * w, y, part * w, h, x1, top, x2 - x1, bottom - top);
}

/** Draws the back: as a picture while it is still, and string by string while it swings. */
export function drawNet(context: Context, [left, top, right, bottom]: Box): void {
  const { file, x, y, w, h } = netSprite;
  const sheet = loadedPictures.sprites[file];
  if (!sheet) return;
  if (!swing.force) {
    context.drawImage(sheet, x, y, w, h, left, top, right - left, bottom - top);
    return;
  }
  const wide = right - left;
  const high = bottom - top;
  // Points that are pushed back move away from the middle of the dent.
  const at = (u: number, v: number): [number, number] => {
    const push = dent(u, v) * 0.5;
    return [left + wide * (u + (u - swing.x) * push), top + high * (v + (v - swing.y) * push - push * 0.12)];
  };
  context.strokeStyle = 'rgba(246,249,255,.9)';
  context.lineWidth = Math.max(0.6, wide / 380);
  context.beginPath();
  for (let i = 0; i <= COLUMNS; i++)
    for (let j = 0; j <= ROWS; j++) context[j ? 'lineTo' : 'moveTo'](...at(i / COLUMNS, j / ROWS));
  for (let j = 0; j <= ROWS; j++)
    for (let i = 0; i <= COLUMNS; i++) context[i ? 'lineTo' : 'moveTo'](...at(i / COLUMNS, j / ROWS));
  context.stroke();
}

/** Draws one side of the net, from the post to the edge of the back. */
export function drawSideNet(context: Context, side: -1 | 1, front: Box, back: Box): void {
  // The side is tied to the inside of the post.
  const post = (side < 0 ? front[0] : front[2]) - side * (front[2] - front[0]) * 0.014;
  const edge = side < 0 ? back[0] : back[2];
  const steps = 6;
  const at = (t: number, from: number, to: number) => from + (to - from) * t;
  for (let i = 0; i < steps; i++) {
    const [t1, t2] = [i / steps, (i + 1) / steps];
    const [x1, x2] = [at(t1, post, edge), at(t2, post, edge)];
    const middle = (t1 + t2) / 2;
    const top = at(middle, front[1], back[1]);
    strip(context, i / COLUMNS, 1 / COLUMNS, Math.min(x1, x2), Math.max(x1, x2), top, at(middle, front[3], back[3]));
  }
}

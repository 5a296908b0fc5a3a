import { netSprite } from '../rules/pitch.ts';
import { spiel } from '../rules/state.ts';
import { loadedPictures } from './pictures.ts';

// The net hangs between the goal's frame and its back, and swings when the ball hits it.

type Context = CanvasRenderingContext2D;
/** Left, top, right, bottom on the canvas. */
export type Box = readonly [left: number, top: number, right: number, bottom: number];

const schwung = { kraft: 0, zeit: 0, x: 0.5, y: 0.5 };

/** The ball has hit the net: so far from its left and from its top, from 0 to 1. */
export function swingNet(x: number, y: number, kraft: number): void {
  Object.assign(schwung, { x, y, kraft, zeit: 0 });
}

export function updateNet(): void {
  if (!schwung.kraft) return;
  schwung.zeit += spiel.step;
  if (schwung.zeit > 1.1) schwung.kraft = 0;
}

const SPALTEN = 30;
const ZEILEN = 11;

/** The net is tied to its frame: its edges keep still. */
const loose = (t: number): number => Math.min(1, 7 * t * (1 - t));

/** How far a point of the back is pushed out, around the place that was hit. */
function beule(u: number, v: number): number {
  if (!schwung.kraft) return 0;
  const { x, y, zeit, kraft } = schwung;
  const far = ((u - x) * 3) ** 2 + (v - y) ** 2;
  return loose(u) * loose(v) * kraft * Math.exp(-far * 5 - zeit * 3.2) * Math.cos(zeit * 17);
}

/** A piece of the net's picture between two upright edges. */
function strip(context: Context, u: number, part: number, x1: number, x2: number, top: number, bottom: number): void {
  const { file, x, y, w, h } = netSprite;
  const sheet = loadedPictures.sprites[file];
  if (!sheet || x2 - x1 < 0.05) return;
  context.drawImage(sheet, x + u * w, y, part * w, h, x1, top, x2 - x1, bottom - top);
}

/** The back: a picture while it hangs still, its strings one by one while it swings. */
export function drawNet(context: Context, [left, top, right, bottom]: Box): void {
  const { file, x, y, w, h } = netSprite;
  const sheet = loadedPictures.sprites[file];
  if (!sheet) return;
  if (!schwung.kraft) {
    context.drawImage(sheet, x, y, w, h, left, top, right - left, bottom - top);
    return;
  }
  const wide = right - left;
  const high = bottom - top;
  // Points that are pushed away from the eye draw apart around the middle of the dent.
  const at = (u: number, v: number): [number, number] => {
    const push = beule(u, v) * 0.5;
    return [left + wide * (u + (u - schwung.x) * push), top + high * (v + (v - schwung.y) * push - push * 0.12)];
  };
  context.strokeStyle = 'rgba(246,249,255,.9)';
  context.lineWidth = Math.max(0.6, wide / 380);
  context.beginPath();
  for (let i = 0; i <= SPALTEN; i++)
    for (let j = 0; j <= ZEILEN; j++) context[j ? 'lineTo' : 'moveTo'](...at(i / SPALTEN, j / ZEILEN));
  for (let j = 0; j <= ZEILEN; j++)
    for (let i = 0; i <= SPALTEN; i++) context[i ? 'lineTo' : 'moveTo'](...at(i / SPALTEN, j / ZEILEN));
  context.stroke();
}

/** One side, from the post back to the net's edge. */
export function drawSideNet(context: Context, side: -1 | 1, front: Box, back: Box): void {
  // It is tied to the inside of the post.
  const post = (side < 0 ? front[0] : front[2]) - side * (front[2] - front[0]) * 0.014;
  const edge = side < 0 ? back[0] : back[2];
  const steps = 6;
  const at = (t: number, from: number, to: number) => from + (to - from) * t;
  for (let i = 0; i < steps; i++) {
    const [t1, t2] = [i / steps, (i + 1) / steps];
    const [x1, x2] = [at(t1, post, edge), at(t2, post, edge)];
    const middle = (t1 + t2) / 2;
    const top = at(middle, front[1], back[1]);
    strip(context, i / SPALTEN, 1 / SPALTEN, Math.min(x1, x2), Math.max(x1, x2), top, at(middle, front[3], back[3]));
  }
}

import { type Frame, frame } from '../rules/atlas.ts';
import { cameraViews } from '../rules/camera.ts';
import { type Segment, state } from '../rules/state.ts';
import { loadedPictures, put } from './pictures.ts';
import { visible } from './projection.ts';

// Sky, grass and the lines of the goal box.

type Context = CanvasRenderingContext2D;
type Rect = readonly [x: number, y: number, w: number, h: number];

const BACKGROUND_SKY: Rect = [0, 0, 1000, 300];
/** The clouds are a separate layer, because they move more slowly than the stands. */
const BACKGROUND_HILLS: Rect = [0, 310, 1000, 240];
const SKY = '#3f9df0';
/** Rows of the background picture that fill the whole height of the canvas. */
const ROWS = 960;

const grasARR: Frame[] = [frame('gras_dunkel'), frame('gras_hell'), frame('gras_hell_tor')];

/** Fills the canvas with seven tenths of the picture's width. With a lower horizon, more rows are visible. */
function render_background(
  context: Context,
  [x, y, w, h]: Rect,
  offset: number,
  yOffset: number,
  height: number,
): void {
  if (!loadedPictures.hintergrund) return;
  const window = 0.7 * w;
  const sourceX = x + Math.trunc(w * offset);
  const sourceW = Math.min(window, x + w - sourceX);
  const sourceH = Math.min(h, Math.floor((height * ROWS) / state.HOEHE + 1));
  const wide = Math.floor((state.WEITE * sourceW) / window);
  const high = Math.floor((state.HOEHE / ROWS) * sourceH);
  context.drawImage(loadedPictures.hintergrund, sourceX, y, sourceW, sourceH, 0, yOffset, wide, high);
}

/** Draws one picture for each run of segments with the same grass. */
function grass(context: Context): void {
  const { segments, count } = visible;
  let first = 0;
  for (let i = 1; i <= count; i++) {
    const { gras } = segments[first]!.farben;
    if (i < count && segments[i]!.farben.gras === gras) continue;
    const top = segments[i - 1]!.p2.scr.y;
    put(context, grasARR[gras]!, 0, top, state.WEITE, segments[first]!.p1.scr.y - top);
    first = i;
  }
}

const isInGoalBox = ({ indexx }: Segment) =>
  indexx >= state.torSegment - state.torStreifenBTiefe && indexx < state.torSegment;

/** Adds a piece of a line to the path: from `ax` and `bx` at `y1` to `cx` and `dx` at `y2`. */
function quad(context: Context, ax: number, bx: number, y1: number, cx: number, dx: number, y2: number): void {
  context.moveTo(ax, y1);
  context.lineTo(bx, y1);
  context.lineTo(cx, y2);
  context.lineTo(dx, y2);
  context.closePath();
}

/** Draws the box in front of the goal: two lines towards the goal, and one across. */
export function rumble(context: Context): void {
  const { segments, count } = visible;
  let start = 0;
  while (start < count && !isInGoalBox(segments[start]!)) start++;
  let end = start;
  while (end < count && isInGoalBox(segments[end]!)) end++;
  if (end - start < 2) return;
  const { p1, p2 } = segments[start]!;
  const far = segments[end - 1]!.p2.scr;
  const whole = end - start >= state.torStreifenBTiefe;
  // If the whole box is visible, its first segment is the line across.
  const near = whole ? p2.scr : p1.scr;
  const inner = (w: number) => w * state.torStreifenBBreite;
  const outer = (w: number) => inner(w) * (1 + 1 / state.torStreifenBDicke);
  context.fillStyle = segments[start]!.farben.linie;
  context.beginPath();
  for (const side of [-1, 1]) {
    const [a, b] = [far.x + side * outer(far.w), far.x + side * inner(far.w)];
    quad(context, a, b, far.y, near.x + side * inner(near.w), near.x + side * outer(near.w), near.y);
  }
  if (whole) {
    const [a, b] = [outer(p2.scr.w), outer(p1.scr.w)];
    quad(context, p2.scr.x - a, p2.scr.x + a, p2.scr.y, p1.scr.x + b, p1.scr.x - b, p1.scr.y);
  }
  context.fill();
}

export function renderGround(context: Context): void {
  context.fillStyle = SKY;
  context.fillRect(0, 0, state.WEITE, state.HOEHE);
  render_background(context, BACKGROUND_SKY, state.skyOffset, 0, 0.7 * visible.horizon);
  if (state.parallax3) {
    // The clouds sink a little while the camera rises.
    const risen = (state.cameraHeight - cameraViews.kameraHoeheARR[0]!) / 90;
    const sunk = (state.resolutionC * state.hillSpeed * visible.ground) / 2 + risen;
    render_background(context, BACKGROUND_HILLS, state.hillOffset, sunk, 0.6 * visible.horizon);
  }
  grass(context);
}

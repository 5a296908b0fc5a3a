import { type Frame, frame } from '../rules/atlas.ts';
import { kamera } from '../rules/camera.ts';
import { type Segment, spiel } from '../rules/state.ts';
import { loadedPictures, put } from './pictures.ts';
import { visible } from './projection.ts';

// Sky, grass and the lines of the goal box.

type Context = CanvasRenderingContext2D;
type Rect = readonly [x: number, y: number, w: number, h: number];

const BACKGROUND_SKY: Rect = [0, 0, 1000, 300];
/** A layer of its own: clouds pass by more slowly than the stands. */
const BACKGROUND_HILLS: Rect = [0, 310, 1000, 240];
const SKY = '#3f9df0';
/** The sheet has so many rows for the height of the canvas. */
const ROWS = 960;

const grasARR: Frame[] = [frame('gras_dunkel'), frame('gras_hell'), frame('gras_hell_tor')];

/** A window of seven tenths of the picture fills the canvas; a lower horizon shows more rows. */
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
  const sourceH = Math.min(h, Math.floor((height * ROWS) / spiel.HOEHE + 1));
  const wide = Math.floor((spiel.WEITE * sourceW) / window);
  const high = Math.floor((spiel.HOEHE / ROWS) * sourceH);
  context.drawImage(loadedPictures.hintergrund, sourceX, y, sourceW, sourceH, 0, yOffset, wide, high);
}

/** One picture for each run of segments with the same grass. */
function grass(context: Context): void {
  const { segmente, anzahl } = visible;
  let first = 0;
  for (let i = 1; i <= anzahl; i++) {
    const { gras } = segmente[first]!.farben;
    if (i < anzahl && segmente[i]!.farben.gras === gras) continue;
    const top = segmente[i - 1]!.p2.scr.y;
    put(context, grasARR[gras]!, 0, top, spiel.WEITE, segmente[first]!.p1.scr.y - top);
    first = i;
  }
}

const istImTorraum = ({ indexx }: Segment) =>
  indexx >= spiel.torSegment - spiel.torStreifenBTiefe && indexx < spiel.torSegment;

/** A piece across or along the pitch, between two of its ends. */
function quad(context: Context, ax: number, bx: number, y1: number, cx: number, dx: number, y2: number): void {
  context.moveTo(ax, y1);
  context.lineTo(bx, y1);
  context.lineTo(cx, y2);
  context.lineTo(dx, y2);
  context.closePath();
}

/** The box before the goal: two lines towards it, and one across. */
export function rumble(context: Context): void {
  const { segmente, anzahl } = visible;
  let start = 0;
  while (start < anzahl && !istImTorraum(segmente[start]!)) start++;
  let end = start;
  while (end < anzahl && istImTorraum(segmente[end]!)) end++;
  if (end - start < 2) return;
  const { p1, p2 } = segmente[start]!;
  const far = segmente[end - 1]!.p2.scr;
  const whole = end - start >= spiel.torStreifenBTiefe;
  // With the whole box in view its first segment is the line across.
  const near = whole ? p2.scr : p1.scr;
  const inner = (w: number) => w * spiel.torStreifenBBreite;
  const outer = (w: number) => inner(w) * (1 + 1 / spiel.torStreifenBDicke);
  context.fillStyle = segmente[start]!.farben.linie;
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
  context.fillRect(0, 0, spiel.WEITE, spiel.HOEHE);
  render_background(context, BACKGROUND_SKY, spiel.skyOffset, 0, 0.7 * visible.horizont);
  if (spiel.parallax3) {
    // They sink a little as the camera rises.
    const risen = (spiel.cameraHeight - kamera.kameraHoeheARR[0]!) / 90;
    const sunk = (spiel.resolutionC * spiel.hillSpeed * visible.boden) / 2 + risen;
    render_background(context, BACKGROUND_HILLS, spiel.hillOffset, sunk, 0.6 * visible.horizont);
  }
  grass(context);
}

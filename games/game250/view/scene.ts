import { frame, isSame } from '../rules/atlas.ts';
import { keeperState } from '../rules/goalkeeper.ts';
import { boardSprite, discSprite, goalSprite, netLeftSprite, netRightSprite, netSprite } from '../rules/pitch.ts';
import { findSegment } from '../rules/segments.ts';
import { type CarRecord, type ItemRecord, type Segment, type SpriteRecord, state } from '../rules/state.ts';
import { ballPictures } from './ball-pictures.ts';
import { renderGround, rumble } from './ground.ts';
import { type Box, drawNet, drawSideNet } from './net.ts';
import { putFine } from './pictures.ts';
import { project, standOn } from './projection.ts';
import { drawScaled, drawSprite, drawTurned, pixelAt1 } from './sprite-drawing.ts';

// Draws the pitch. The ground is drawn on the game's canvas. Everything that stands on it is drawn on the finer canvas
// in front.

type Context = CanvasRenderingContext2D;

const ballSchatten = frame('ball_schatten');
const torwartSchatten = ballSchatten;
const largeBall = frame('ball_gross');
/** The empty part of the flying ball's picture above the ball. */
const AIR = 0.27;

interface Place {
  x: number;
  y: number;
  scale: number;
  clip: number;
}

/** Where the ball was drawn last. The side nets cover it, so it is drawn again after them. */
let lastBall: Place | null = null;

function render_ball(context: Context, { x, y, scale, clip }: Place): void {
  const anchorX = -0.5 + state.ballXPos;
  if (!state.ballGestartet && !state.ballAngekommen) {
    drawSprite(context, largeBall, scale / 3, x, y, anchorX, -1 + state.ballYPos, clip);
    return;
  }
  const fast = ballPictures.isFast();
  const w = 50 * scale * pixelAt1();
  const top = fast ? y + 2 * w * (-0.77 + state.ballYPos / 2 + AIR) : y + w * (-1 + state.ballYPos / 0.9);
  // Near the camera, the pictures of the main sheet have too few pixels.
  if (w > 50 && top + w <= clip && putFine(context, ballPictures.fine(), x + w * anchorX, top, w, w)) return;
  if (fast) drawSprite(context, ballPictures.flying(), scale, x, y, anchorX, -0.77 + state.ballYPos / 2, clip);
  else drawSprite(context, ballPictures.rolling(), scale, x, y, anchorX, -1 + state.ballYPos / 0.9, clip);
}

function ballNachzeichnen(context: Context): void {
  if (lastBall) render_ball(context, lastBall);
}

function render_car(context: Context, segment: Segment, car: CarRecord): void {
  // Between two updates, the ball may be drawn a little in front of its segment.
  car.percent = car.z / state.segmentLength - segment.indexx;
  const { x, y, scale } = standOn(segment, car.xPosition, car.percent);
  drawSprite(context, ballSchatten, scale / 2, x, y, -0.5 + state.ballXPos, -0.5, segment.maxY);
  lastBall = { x, y, scale, clip: segment.maxY };
  render_ball(context, lastBall);
}

function render_keeper(context: Context, segment: Segment, { xPosition }: SpriteRecord): void {
  const { x, y, scale } = standOn(segment, xPosition);
  // While the goalkeeper tilts, the shadow gets longer and moves to the side.
  const lean = Math.sin((state.torwartWinkel * Math.PI) / 180) / 2;
  const [wide, shift] = [2 * (1 + Math.abs(lean)), xPosition + 20 * lean];
  const { maxY } = segment;
  drawTurned(context, torwartSchatten, scale, wide, 1, x, y, shift, 0.6, maxY + 2, 0);
  const { torwartScaleX, torwartScaleY, torwartY, torwartWinkel } = state;
  const picture = keeperState.torwartFrame;
  drawTurned(context, picture, scale, torwartScaleX, torwartScaleY, x, y, xPosition, torwartY, maxY, torwartWinkel);
}

/** The place on the canvas of the goal's frame, or of the back of its net. */
function goalBox(segment: Segment): Box {
  const { x, y, scale } = standOn(segment, 0);
  const k = scale * state.torPreStretch * pixelAt1();
  const half = (goalSprite.w * k) / 2;
  return [x - half, y - goalSprite.h * k, x + half, y];
}

function render_record(context: Context, segment: Segment, record: SpriteRecord): void {
  const { sprite, xPosition, yPosition, lokalSkale } = record;
  const n = segment.indexx;
  if (record === keeperState.record) {
    render_keeper(context, segment, record);
    return;
  }
  if (n === state.netzSegment && isSame(sprite, netSprite)) {
    drawNet(context, goalBox(segment));
    return;
  }
  if (sprite === netLeftSprite || sprite === netRightSprite) {
    const side = sprite === netLeftSprite ? -1 : 1;
    drawSideNet(context, side, goalBox(segment), goalBox(state.segments[state.netzSegment]!));
    ballNachzeichnen(context);
    return;
  }
  let { scale } = standOn(segment, 0);
  let high = 0;
  let anchorY = -1;
  if (n === state.stadionSegment) scale *= 6;
  if (isSame(sprite, goalSprite)) scale *= state.torPreStretch;
  if (isSame(sprite, boardSprite)) {
    high = 4.5 * scale;
    scale *= 6;
  }
  const isDisc = isSame(sprite, discSprite);
  if (isDisc) {
    scale *= state.zielscheibeBasisScale;
    anchorY += state.zielscheibeY;
  }
  const { scr } = segment.p1;
  const unit = scale * state.roadWidth * state.widthHalf;
  const x = scr.x + unit * xPosition;
  const y = scr.y + unit * yPosition;
  if (isDisc && !state.zielscheibe_aktiv) scale *= 0.001;
  const [scaleW, scaleH] = [scale * lokalSkale, (high || scale) * lokalSkale];
  drawScaled(context, sprite, scaleW, scaleH, x, y, xPosition - 0.5, anchorY, segment.maxY);
}

function render_item(context: Context, segment: Segment, item: ItemRecord): void {
  if (item.visible !== 1) {
    item.visible++;
    return;
  }
  const { x, y, scale } = standOn(segment, item.xPosition);
  drawSprite(context, item.sprite, scale, x, y, -0.5, -5.9, segment.maxY);
}

/** Draws the pitch as it is now. `ground` is the game's canvas, and `front` is the finer one. */
export function renderScene(ground: Context, front: Context): void {
  state.playerXview = state.playerX + state.viewXAdd;
  project(state.playerXview);
  renderGround(ground);
  rumble(front);
  lastBall = null;
  const base = findSegment(state.position).indexx;
  for (let n = state.drawDistance - 1; n > 0; n--) {
    const segment = state.segments[(base + n) % state.segmenteGesamt]!;
    for (const item of segment.items) render_item(front, segment, item);
    for (const record of segment.sprites) render_record(front, segment, record);
    for (const car of segment.cars) render_car(front, segment, car);
  }
}

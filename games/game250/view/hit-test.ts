import { givesNoise } from '../../../platform/pixel-noise.ts';
import { type Frame, isSame } from '../rules/atlas.ts';
import { keeperState } from '../rules/goalkeeper.ts';
import { discSprite } from '../rules/pitch.ts';
import { percentOf } from '../rules/segments.ts';
import { type Segment, state } from '../rules/state.ts';
import { ballPictures } from './ball-pictures.ts';
import { put } from './pictures.ts';
import { project, standOn } from './projection.ts';
import { drawSprite, drawTurned, pixelAt1 } from './sprite-drawing.ts';

// Hits on the goalkeeper and the disc are found by their pixels. The target is drawn alone on a hidden canvas, and then
// the ball's square on this canvas is checked.

const ALPHA = 3;

interface Ball {
  picture: Frame;
  scale: number;
  x: number;
  y: number;
  clip: number;
}

/** The rolling ball as it is drawn, if it is on one of these segments. */
function ballOn(segments: readonly Segment[]): Ball | null {
  // The first ball counts, so nearer segments must come first.
  for (const segment of segments)
    for (const car of segment.cars) {
      car.percent = percentOf(car.z);
      const { x, y, scale } = standOn(segment, car.xPosition, car.percent);
      return { picture: ballPictures.rolling(), scale, x, y, clip: segment.maxY };
    }
  return null;
}

/** Whether an oval in place of a drawn picture reaches into an area. This is used if the page can't read pixels. */
function ovalsReach(
  draw: (context: CanvasRenderingContext2D) => void,
  [left, top, w, h]: readonly [number, number, number, number],
): boolean {
  const context = document.createElement('canvas').getContext('2d')!;
  let reaches = false;
  context.drawImage = (...values: unknown[]) => {
    const [x, y, width, height] = values.slice(-4) as [number, number, number, number];
    const { a, b, c, d, e, f } = context.getTransform().inverse();
    for (let i = left; i <= left + w; i++)
      for (let j = top; j <= top + h; j++) {
        const aside = (a * i + c * j + e - x) / width - 0.5;
        const up = (b * i + d * j + f - y) / height - 0.5;
        reaches ||= Math.hypot(aside / 0.42, up / 0.48) < 1;
      }
  };
  draw(context);
  return reaches;
}

export class HitTest {
  readonly bufferCanvas: HTMLCanvasElement;
  private readonly bufferCtx: CanvasRenderingContext2D;

  constructor(canvas: HTMLCanvasElement) {
    this.bufferCanvas = canvas;
    this.bufferCtx = canvas.getContext('2d', { willReadFrequently: true })!;
  }

  /** Reads a pixel in advance. The first reading is slow, and would interrupt the game at the first save. */
  prepare(): void {
    put(this.bufferCtx, keeperState.torwartFrame, 0, 0, 1, 1);
    try {
      this.bufferCtx.getImageData(0, 0, 1, 1);
    } catch {
      // Each later test handles this error itself.
    }
  }

  readonly hitsKeeper = (): boolean => {
    const at = state.torwartSegment;
    project(state.playerX, at + 1);
    const { record, torwartFrame } = keeperState;
    const segment = state.segments[at]!;
    const ball = ballOn([state.segments[at - 1]!, segment, state.segments[at + 1]!]);
    if (!record || !ball) return false;
    return this.hits(ball, (context) => {
      const { x, y, scale } = standOn(segment, record.xPosition);
      const { torwartScaleX, torwartScaleY, torwartY, torwartWinkel } = state;
      const { maxY } = segment;
      drawTurned(
        context,
        torwartFrame,
        scale,
        torwartScaleX,
        torwartScaleY,
        x,
        y,
        record.xPosition,
        torwartY,
        maxY,
        torwartWinkel,
      );
    });
  };

  readonly hitsDisc = (): boolean => {
    const at = state.torwartSegment;
    project(state.playerX, at + 2);
    const standing = [state.segments[at]!, state.segments[at + 1]!, state.segments[at + 2]!];
    const segment = standing.find(({ sprites }) => sprites.some(({ sprite }) => isSame(sprite, discSprite)));
    const ball = ballOn(standing);
    if (!segment || !ball) return false;
    return this.hits(ball, (context) => {
      const { scale: at1, x: middle, y } = standOn(segment, 0);
      const scale = at1 * state.zielscheibeBasisScale;
      const x = middle + scale * state.zielscheibeX * state.roadWidth * state.widthHalf;
      const [anchorX, anchorY] = [state.zielscheibeX - 0.5, -1 + state.zielscheibeY];
      drawSprite(context, discSprite, scale, x, y, anchorX, anchorY, segment.maxY);
    });
  };

  /** Draws the target alone, and returns whether any of its pixels is in the ball's square. */
  private hits(ball: Ball, drawTarget: (context: CanvasRenderingContext2D) => void): boolean {
    const k = pixelAt1() * ball.scale;
    const h = ball.picture.h * k;
    const w = ball.picture.w * k;
    const top = ball.y + h * (-1 + state.ballYPos / 0.9);
    const cut = ball.clip ? Math.max(0, top + h - ball.clip) : 0;
    if (cut >= h) return false;
    const left = Math.trunc(ball.x + w * (-0.5 + state.ballXPos));
    const size = (length: number) => Math.max(1, Math.trunc(length));
    const square = [left, Math.trunc(top), size(w), size(h - cut)] as const;
    const context = this.bufferCtx;
    let data: Uint8ClampedArray;
    try {
      context.clearRect(0, 0, state.WEITE, state.HOEHE);
      if (givesNoise(context)) throw new Error('noise');
      // The test needs no smooth edges, and smoothing would scale the whole sheet.
      context.imageSmoothingEnabled = false;
      drawTarget(context);
      data = context.getImageData(...square).data;
    } catch {
      // The page can't read its pixels, for example because it was opened as a file.
      return ovalsReach(drawTarget, square);
    }
    // On the larger canvas, every second pixel is enough.
    const step = state.HDaktiv ? 8 : 4;
    for (let i = ALPHA; i < data.length; i += step) if (data[i]) return true;
    return false;
  }
}

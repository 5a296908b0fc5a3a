import type { Pictures } from '../../../kits/canvas-studio/pictures.ts';
import { clamp } from '../../../platform/numbers.ts';
import type { PictureName } from '../assets.ts';
import type { Ball } from '../rules/ball.ts';
import { liftedY } from '../rules/projection.ts';

const TRAIL = ['ballTrail0', 'ballTrail1', 'ballTrail2', 'ballTrail3', 'ballTrail4'] as const;

/** Draws the ball's trail, which is longer after a faster shot. */
function renderTrail(pictures: Pictures<PictureName>, { aTrailPoints, speed }: Ball): void {
  const points = aTrailPoints.length;
  const shown = Math.floor((points / 0.3) * (clamp(speed, 0.3, 0.6) - 0.3));
  for (let i = points - shown; i < points; i++) {
    const point = aTrailPoints[i]!;
    pictures.centred(TRAIL[i]!, point.x, liftedY(point, point.height), point.scale);
  }
}

export function renderBall(pictures: Pictures<PictureName>, ball: Ball): void {
  const { x, y, scale, tablePosX, tablePosY } = ball;
  if (Math.abs(tablePosX) < 1 && tablePosY > 0 && tablePosY < 1) pictures.centred('ballShadow', x, y, scale);
  const hasTrail = ball.ballShortState === 0;
  if (hasTrail && ball.lastHit === 'enemy') renderTrail(pictures, ball);
  const { ctx } = pictures;
  ctx.save();
  ctx.translate(x, ball.drawnY);
  ctx.rotate(ball.rotation);
  pictures.centred('ball', 0, 0, scale);
  ctx.restore();
  if (hasTrail && ball.lastHit === 'user') renderTrail(pictures, ball);
}

/** Draws the flash where a bat has hit the ball. */
export function renderHitLight(pictures: Pictures<PictureName>, { hitPoint: { x, y, scale, light } }: Ball): void {
  if (light === 0) return;
  const { ctx } = pictures;
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha = light;
  pictures.centred('flare', x, y, scale * (0.7 - 0.4 * light));
  ctx.restore();
}

import type { Race } from '../rules/race.ts';
import type { Motorbike } from '../world.ts';

/** Width of a bike's picture, and height of bike and rider in it. The files have more pixels than this. */
export const BIKE = { width: 300, tall: 246 };
/** Pixels of a bike's picture that lie below the canvas' edge. */
const BELOW = 170;

/** Draws the player's bike. It leans around a point on the lower edge of the canvas. */
export function drawBike({ studio, curBike }: Motorbike, { bike, view }: Race): void {
  const { ctx, assetLib } = studio;
  bike.oBikeImgData ??= assetLib.getData(`bike${curBike}`);
  const { img } = bike.oBikeImgData;
  ctx.save();
  ctx.translate(view.width / 2 + bike.x, view.height + bike.crashY + bike.jiggleY);
  ctx.rotate(bike.rotation);
  ctx.scale(1.5, 1.5);
  const { width: w } = BIKE;
  const h = (img.height * w) / img.width;
  ctx.drawImage(img, -w / 2, BELOW + bike.aOffsetY[curBike]! - h, w, h);
  ctx.restore();
}

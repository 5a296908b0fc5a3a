import type { Race } from '../rules/race.ts';
import type { Motorbike } from '../world.ts';

/** Width of a bike's picture, and how tall bike and rider stand in it. The files are finer than that. */
export const BIKE = { width: 300, tall: 246 };
/** Pixels of a bike's picture that lie below the canvas' edge. */
const BELOW = 170;

/** The player's bike leans about a point of the canvas' lower edge. */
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

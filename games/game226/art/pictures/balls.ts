import type { Canvas } from '../../../../art/base/canvas.ts';
import { ballLight, numberSpot, solidBall, stripedBall, tiltOf } from '../../../../art/world/balls/billiard-layers.ts';
import { CLOTH, STRIPE_FRAMES } from '../parts/balls.ts';
import { type Drawn, file } from '../parts/files.ts';

const list = <T>(length: number, make: (i: number) => T) => Array.from({ length }, (_, i) => make(i));
const striped = [9, 10, 11, 12, 13, 14, 15] as const;

/**
 * Light and shade over every ball. The bright parts are more transparent, so that the number is visible through them.
 */
function light(): Canvas {
  const canvas = ballLight(72, CLOTH);
  const g = canvas.getContext('2d');
  const image = g.getImageData(0, 0, canvas.width, canvas.height);
  for (let i = 0; i < image.data.length; i += 4) if (image.data[i]! > 120) image.data[i + 3]! *= 0.68;
  g.putImageData(image, 0, 0);
  return canvas;
}

export default [
  file(
    'solidsSpriteSheet',
    list(9, (n) => () => solidBall(n, 48)),
  ),
  ...striped.map((n) =>
    file(
      `ballSpriteSheet${n}`,
      list(STRIPE_FRAMES, (frame) => () => stripedBall(n, 50, tiltOf(frame, STRIPE_FRAMES))),
    ),
  ),
  file(
    'spotSpriteSheet',
    list(16, (n) => () => numberSpot(n, 38)),
  ),
  file('shade', light),
] satisfies Drawn[];

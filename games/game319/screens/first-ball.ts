import type { Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { cutGrid } from '../../../platform/sheet.ts';

/** The first frame of the ball's pictures. */
export function firstBall(): Texture {
  const strip = getSprite('ball');
  return cutGrid(strip, strip.height, strip.height, 1)[0]!;
}

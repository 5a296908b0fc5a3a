import type { Canvas } from './base/canvas.ts';
import { rgba } from './base/colour.ts';
import { picture, type Recipe } from './recipe.ts';
import { drawing, type Paper, rays, roundRect, SHADOW } from './ui/index.ts';

/** Width and height in pixels of a game's icon. Lists of games show it. */
const SIZE = 256;

/**
 * The icon of a game: things in front of rays, on a background in two colours. `paint` draws the things on 100 × 100
 * units.
 */
export const gameIcon = (ground: readonly [light: string, deep: string], paint: (paper: Paper) => void): Recipe =>
  picture(
    'icon.png',
    SIZE,
    SIZE,
    drawing(
      SIZE,
      SIZE,
      (paper) => {
        const context = paper.at();
        const sky = context.createRadialGradient(50, 42, 8, 50, 50, 76);
        sky.addColorStop(0, ground[0]);
        sky.addColorStop(1, ground[1]);
        context.fillStyle = sky;
        context.fillRect(0, 0, 100, 100);
        rays(context, roundRect(0, 0, 100, 100, 0), 50, 50, 52);
        paint(paper);
      },
      SIZE / 100,
    ),
  );

/** Draws the finished picture of a thing, with a shadow below. Its centre is at x, y, and it is `size` units wide. */
export function putThing(paper: Paper, thing: Canvas, x: number, y: number, size: number, turn = 0): void {
  const context = paper.at([x, y, 1, turn]);
  const high = (size * thing.height) / thing.width;
  context.save();
  context.shadowColor = rgba(SHADOW, 0.5);
  context.shadowBlur = 4 * paper.k;
  context.shadowOffsetY = 3 * paper.k;
  context.drawImage(thing, -size / 2, -high / 2, size, high);
  context.restore();
}

import { type Canvas, newCanvas } from '../base/canvas.ts';
import { rgba } from '../base/colour.ts';
import { picture, type Recipe } from '../recipe.ts';

/** The picture's size, and that of the drawing: out of focus nobody misses the other pixels. */
const SIZE = [1240, 640] as const;
const DRAWN = [620, 320] as const;

interface Calm {
  /** Falls over the place, so that white and golden letters stand out everywhere. */
  dusk: string;
  /** How thick it lies above, in the middle and below. */
  cover: readonly [number, number, number];
}

/** What lies behind all screens around a match: the game's own place out of focus, for windows of every usual shape. */
export const cupGround = (place: (w: number, h: number) => Canvas, { dusk, cover }: Calm): Recipe =>
  picture(
    'images/ground.jpg',
    ...SIZE,
    () => {
      const [w, h] = SIZE;
      const [canvas, c] = newCanvas(w, h);
      // Drawn a little larger than the picture: a blur pales towards the edges of what it has.
      c.filter = 'blur(9px)';
      c.drawImage(place(...DRAWN), -24, -12, w + 48, h + 24);
      c.filter = 'none';
      const shade = c.createLinearGradient(0, 0, 0, h);
      for (const [i, alpha] of cover.entries()) shade.addColorStop(i / 2, rgba(dusk, alpha));
      c.fillStyle = shade;
      c.fillRect(0, 0, w, h);
      return canvas;
    },
    { quality: 82 },
  );

import { type Canvas, newCanvas } from '../base/canvas.ts';
import { rgba } from '../base/colour.ts';
import { picture, type Recipe } from '../recipe.ts';

/**
 * Size of the picture, and the smaller size in which the place is drawn. The picture is blurred, so the difference
 * isn't visible.
 */
const SIZE = [1240, 640] as const;
const DRAWN = [620, 320] as const;

interface Calm {
  /** A dark colour over the whole picture, so that white and golden letters are readable everywhere. */
  dusk: string;
  /** Strength of the dark colour at the top, in the middle and at the bottom. */
  cover: readonly [number, number, number];
}

/**
 * The background of all screens before and after a match: the place of the game, blurred. It suits all usual window
 * shapes.
 */
export const cupGround = (place: (w: number, h: number) => Canvas, { dusk, cover }: Calm): Recipe =>
  picture(
    'images/ground.jpg',
    ...SIZE,
    () => {
      const [w, h] = SIZE;
      const [canvas, c] = newCanvas(w, h);
      // The place is drawn a little larger than the picture, because a blurred drawing becomes pale at its edges.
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

import { newCanvas } from '../../../art/base/canvas.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import { type PictureRecipe, picture, type Recipe } from '../../../art/recipe.ts';
import { ball, football } from '../../../art/world/index.ts';
import { CLUBS } from './parts/clubs.ts';
import { discFace, discLight, discShadow, drawDisc } from './parts/disc.ts';

const SIZE = 220;

const icon = gameIcon(['#9BE86A', '#1F7A36'], (paper) => {
  const g = paper.at();
  for (const [i, x, y, turn] of [
    [1, 69, 33, 0.3],
    [0, 36, 56, -0.2],
  ] as const)
    drawDisc(g, { face: discFace(CLUBS[i]!, SIZE), light: discLight(SIZE), shadow: discShadow(SIZE) }, x, y, turn, 54);
  putThing(paper, ball(football(), 200), 74, 76, 26);
}) as PictureRecipe;

/** The same icon for a phone's home screen. */
const small = (size: number) =>
  picture(`icon-${size}.png`, size, size, async () => {
    const [canvas, g] = newCanvas(size, size);
    g.drawImage(await icon.draw(), 0, 0, size, size);
    return canvas;
  });

export default [icon, small(128), small(256)] satisfies Recipe[];

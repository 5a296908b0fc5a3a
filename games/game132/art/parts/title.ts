/*
 * Draws the game's title, two crossed bats, a ball and the VS sign. The title is laid out by
 * measuring both words first, because the starting position depends on their total width; the
 * second word then follows the first. `fitted` gets the finished size together with the area, in
 * drawing units, that the title or the bats fill.
 */
import type { Draw } from '../../../../art/recipe.ts';
import {
  ball,
  bat,
  fitted,
  glyphs,
  type LetterLook,
  letters,
  MESSAGE,
  type Paper,
  slant,
  thingPicture,
  wordPicture,
} from '../../../../art/ui/index.ts';

const BUILD = { keyWidth: 3, inkWidth: 5, edge: 5, depth: [0, 9] } satisfies LetterLook;

/** Tall letters that lean slightly, because the title is one long line. */
const tall = () => (x: number, y: number) => [x - y * 0.1, y * 1.32] as [number, number];

function title(paper: Paper): void {
  const size = 92;
  const table = glyphs('TABLE', { size, track: 2, warp: tall });
  const tennis = glyphs('TENNIS', {
    size,
    track: 2,
    warp: tall,
    place: (_, letter) => (letter === 'I' ? { scaleY: 0.72 } : undefined),
  });
  // Half of the total width, including the gap of 22 between the words, lies left of the origin.
  // The same 22 must appear in `second`.
  const start = -(table.width + tennis.width + 22) / 2;
  letters(paper, table.shapes, start, 0, {
    ...BUILD,
    face: ['#FFFFFF', '#FFF3D6', '#FFD98A'],
    body: ['#D8442F', '#8A1C38'],
    key: '#F4513F',
  });
  const second = start + table.width + 22;
  letters(paper, tennis.shapes, second, 0, {
    ...BUILD,
    face: ['#D8FBFF', '#4CC7F4', '#1C86DC'],
    body: ['#1B4FA8', '#12265F'],
  });
  // A ball is the dot of the I.
  const [left, top, right] = tennis.shapes[4].getBounds();
  ball(paper, [second + (left + right) / 2 + 1, top - 19, 0.58], ['#FFE9A8', '#FFA62B', '#E8701A']);
}

export const titleLogo: Draw = fitted(441, 106, title, [-330, -150, 330, 50]);

/** Two crossed bats with their handles down. */
export const titleBats: Draw = fitted(452, 276, (paper) => {
  bat(paper, [33, 0, 1, 0.7], ['#6AD0FF', '#2E8FF0', '#1B57BE'], 70);
  bat(paper, [-33, 0, 1, -0.7], undefined, 70);
});

export const titleBall: Draw = thingPicture(ball, 59, 59);
export const vsText: Draw = wordPicture('VS', 84, 80, { ...MESSAGE.gold, warp: slant(0.12) });

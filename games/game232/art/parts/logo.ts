import { gameLogo } from '../../../../art/board-games/logo.ts';
import type { Frames } from '../../../../art/board-games/menus/frames.ts';
import { draughtsPicture } from '../../../../art/board-games/pictures.ts';

const KINGS = { black: 11, white: 12 };
const king = (number: number) => ({ draw: (size: number) => draughtsPicture(1, number, size, 2) });

/** The game's name, with two kings above it. */
const logoOf = (w: number, h: number) =>
  gameLogo(w, h, {
    word: 'DRAUGHTS',
    size: h * 0.46,
    base: h * 0.87,
    behind: [
      { ...king(KINGS.black), at: [w * 0.41, h * 0.26], size: h * 0.56 },
      { ...king(KINGS.white), at: [w * 0.59, h * 0.26], size: h * 0.56 },
    ],
  });

export const logo: Frames = { logo: { w: 640, h: 210, draw: logoOf(640, 210) } };

/** The logo of the loading screen, with the kings on both sides of the name. */
export const loadingLogo = gameLogo(520, 99, {
  word: 'DRAUGHTS',
  size: 62,
  base: 74,
  behind: [
    { ...king(KINGS.black), at: [46, 50], size: 92 },
    { ...king(KINGS.white), at: [474, 50], size: 92 },
  ],
});

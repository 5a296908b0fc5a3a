import { gameLogo } from '../../../../art/board-games/logo.ts';
import type { Frames } from '../../../../art/board-games/menus/frames.ts';
import { chessPicture } from '../../../../art/board-games/pictures.ts';

const KNIGHT = { white: 5, black: 6 };
const knight = (number: number, turn = 0) => ({
  draw: (size: number) => chessPicture(1, number, size, 2, turn),
});

/** The game's name between two knights that face each other. */
const logoOf = (w: number, h: number) => {
  const size = h * 0.94;
  return gameLogo(w, h, {
    word: 'CHESS',
    size: h * 0.5,
    base: h * 0.74,
    behind: [
      { ...knight(KNIGHT.white, Math.PI), at: [w * 0.145, h * 0.49], size },
      { ...knight(KNIGHT.black), at: [w * 0.855, h * 0.49], size },
    ],
  });
};

export const logo: Frames = { logo: { w: 640, h: 210, draw: logoOf(640, 210) } };
export const loadingLogo = logoOf(371, 122);

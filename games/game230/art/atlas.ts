import { pictures } from '../../../art/board-games/files.ts';
import type { Frames } from '../../../art/board-games/menus/frames.ts';
import { boardPreview } from '../../../art/board-games/menus/previews.ts';
import type { Draw, Recipe } from '../../../art/recipe.ts';
import { board, tray } from './parts/board.ts';
import { BUTTONS } from './parts/buttons.ts';
import { chipLight, pointLight, trayLight } from './parts/lights.ts';
import { logo } from './parts/logo.ts';
import { PANELS } from './parts/panels.ts';
import { chip, chipFromSide, chipShadow, cube, die, type Side } from './parts/pieces.ts';
import { BOARD, FINE, TRAY } from './parts/place.ts';
import { setPreview } from './parts/previews.ts';

const each = <T extends string | number>(keys: readonly T[], frames: (key: T) => Frames): Frames =>
  Object.assign({}, ...keys.map(frames));

/** A picture of `w` × `h` game units with `FINE` pixels per unit. */
const fine = (w: number, h: number, draw: Draw) => ({ w: w * FINE, h: h * FINE, draw });

const THEMES = [1, 2, 3, 4, 5];
const SIDES: Side[] = ['white', 'black'];
const upright = { w: TRAY.short, h: TRAY.long };
const lying = { w: TRAY.long, h: TRAY.short };

const boards = each(THEMES, (n) => ({
  [`desk_${n}`]: fine(BOARD.w, BOARD.h, board(n)),
  [`bar_vert_${n}`]: fine(TRAY.short, TRAY.long, tray(n, true)),
  [`bar_hor_${n}`]: fine(TRAY.long, TRAY.short, tray(n, false)),
  [`icon_chess_bg_${n}`]: boardPreview(board(n, 1)),
  [`icon_set${n}`]: setPreview(n),
}));

const checkers = each(THEMES, (n) =>
  each(SIDES, (side) => ({
    [`chip_${side}_${n}`]: fine(52, 52, chip(n, side)),
    [`beared_${side}_${n}`]: fine(48, 14, chipFromSide(n, side)),
  })),
);

const dice = each([1, 2, 3, 4, 5, 6], (n) => ({
  [`die_${n}_1`]: fine(86, 86, die(n, false)),
  [`die_${n}_1_dark`]: fine(86, 86, die(n, true)),
}));

const cubes = each([2, 4, 8, 16, 32, 64], (n) => ({ [`x2_${n}_1`]: fine(56, 56, cube(n)) }));

const lights: Frames = {
  highlight: { w: 64, h: 301, draw: pointLight },
  chip_highlight: { w: 58, h: 58, draw: chipLight },
  bear_highlight_vert_1: { ...upright, draw: trayLight(upright.w, upright.h) },
  bear_highlight_hor_1: { ...lying, draw: trayLight(lying.w, lying.h) },
};

const frames: Frames = {
  logo,
  ...boards,
  bar_vert: fine(TRAY.short, TRAY.long, tray(1, true)),
  bar_hor: fine(TRAY.long, TRAY.short, tray(1, false)),
  ...checkers,
  chip_shadow: fine(76, 76, chipShadow),
  ...dice,
  ...cubes,
  ...lights,
  ...BUTTONS,
  ...PANELS,
};

/**
 * Pictures of the board are in their own sheets: one for each of the themes 2 to 5, and one for theme 1, dice and
 * cubes.
 */
const ON_BOARD = '(desk|bar|chip|beared)';
const APART = [
  ...[2, 3, 4, 5].map((n) => new RegExp(`^${ON_BOARD}_(\\w+_)?${n}$`)),
  /^(desk|bar|chip_(?!highlight)|beared|die|x2_)/,
];

export default [pictures(frames, APART)] satisfies Recipe[];

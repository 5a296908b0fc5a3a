import { pictures } from '../../../art/board-games/files.ts';
import type { Frames } from '../../../art/board-games/menus/frames.ts';
import { boardPreview } from '../../../art/board-games/menus/previews.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { board, tray } from './parts/board.ts';
import { BUTTONS } from './parts/buttons.ts';
import { chipLight, pointLight, trayLight } from './parts/lights.ts';
import { logo } from './parts/logo.ts';
import { PANELS } from './parts/panels.ts';
import { chip, chipFromSide, chipShadow, cube, die, type Side } from './parts/pieces.ts';
import { BOARD, TRAY } from './parts/place.ts';
import { setPreview } from './parts/previews.ts';

const each = <T extends string | number>(keys: readonly T[], frames: (key: T) => Frames): Frames =>
  Object.assign({}, ...keys.map(frames));

const THEMES = [1, 2, 3, 4, 5];
const SIDES: Side[] = ['white', 'black'];
const upright = { w: TRAY.short, h: TRAY.long };
const lying = { w: TRAY.long, h: TRAY.short };

const boards = each(THEMES, (n) => ({
  [`desk_${n}`]: { ...BOARD, draw: board(n) },
  [`bar_vert_${n}`]: { ...upright, draw: tray(n, true) },
  [`bar_hor_${n}`]: { ...lying, draw: tray(n, false) },
  [`icon_chess_bg_${n}`]: boardPreview(board(n)),
  [`icon_set${n}`]: setPreview(n),
}));

const checkers = each(THEMES, (n) =>
  each(SIDES, (side) => ({
    [`chip_${side}_${n}`]: { w: 52, h: 52, draw: chip(n, side) },
    [`beared_${side}_${n}`]: { w: 48, h: 14, draw: chipFromSide(n, side) },
  })),
);

const dice = each([1, 2, 3, 4, 5, 6], (n) => ({
  [`die_${n}_1`]: { w: 86, h: 86, draw: die(n, false) },
  [`die_${n}_1_dark`]: { w: 86, h: 86, draw: die(n, true) },
}));

const cubes = each([2, 4, 8, 16, 32, 64], (n) => ({ [`x2_${n}_1`]: { w: 56, h: 56, draw: cube(n) } }));

const lights: Frames = {
  highlight: { w: 64, h: 301, draw: pointLight },
  chip_highlight: { w: 58, h: 58, draw: chipLight },
  bear_highlight_vert_1: { ...upright, draw: trayLight(upright.w, upright.h) },
  bear_highlight_hor_1: { ...lying, draw: trayLight(lying.w, lying.h) },
};

const frames: Frames = {
  logo,
  ...boards,
  bar_vert: { ...upright, draw: tray(1, true) },
  bar_hor: { ...lying, draw: tray(1, false) },
  ...checkers,
  chip_shadow: { w: 76, h: 76, draw: chipShadow },
  ...dice,
  ...cubes,
  ...lights,
  ...BUTTONS,
  ...PANELS,
};

// Boards, and what lies on them, are stored apart from the screens' pictures: a changed button leaves them alone.
export default [
  pictures(frames, [/^(desk|bar|chip|beared)_(\w+_)?[2-5]$/, /^(desk|bar|chip|beared|die|x2)_/]),
] satisfies Recipe[];

import { fanRows } from '../../../art/cups/fans.ts';
import { keeperPictures, matchPictures } from '../../../art/cups/match-pictures.ts';
import { matchPlan } from '../../../art/cups/shoot-out.ts';
import { type AtlasFrame, atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { pitchLines, stadium } from '../../../art/world/index.ts';

/** The stadium in the match's pixels: for usual windows, and for one that is higher than wide. */
const WIDE = { left: -260, top: -95, w: 1320, h: 640, fine: 1.4 };
const TALL = { left: -20, top: -760, w: 840, h: 1968, fine: 1 };

const place = (part: typeof WIDE) => () => {
  const plan = matchPlan(part);
  return stadium(plan.w, plan.h, {
    ...plan,
    goal: false,
    lines: pitchLines,
    night: true,
    // It lies behind all that moves.
    fine: 2,
    behind: 12,
    boards: 6.1,
    words: false,
    lawn: { light: '#5aa63f', dark: '#43903a' },
  }).canvas;
};

/** Three rows of the home side's people, calm and cheering. */
const ROW = { w: 1320, h: 78, fine: 1.25 };
const calm = fanRows(Math.round(82 * ROW.fine), 0.12);
const cheering = fanRows(Math.round(82 * ROW.fine), 0.85);
function row(number: number, isCheering: boolean): AtlasFrame {
  const [w, h] = [Math.round(ROW.w * ROW.fine), Math.round(ROW.h * ROW.fine)];
  const haze = [0.55, 0.42, 0.3][number]!;
  return { w, h, draw: () => (isCheering ? cheering : calm)(w, h, number, haze, 0.6 * ROW.fine), tolerance: 9 };
}
const rows = Object.fromEntries(
  [0, 1, 2].flatMap((number) =>
    [false, true].map((isCheering) => [`audience${number + 1}/0${isCheering ? 1 : 0}`, row(number, isCheering)]),
  ),
);

export default [
  matchPictures,
  ...keeperPictures,
  picture('images/stadium.jpg', Math.round(WIDE.w * WIDE.fine), WIDE.h * WIDE.fine, place(WIDE), { quality: 78 }),
  picture('images/stadium-tall.jpg', TALL.w, TALL.h, place(TALL), { quality: 74 }),
  atlas({ file: 'images/audience.webp', form: 'table', quality: 72, frames: rows }),
] satisfies Recipe[];

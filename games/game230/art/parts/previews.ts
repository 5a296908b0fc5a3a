import type { AtlasFrame } from '../../../../art/recipe.ts';
import { move, planView, shadowGround } from '../../../../art/world/index.ts';
import { checkerFrom, shadeChecker } from './pieces.ts';
import { SETS } from './sets.ts';

const SET = { w: 150, h: 88 };
/** `unit`: pixels per metre. `white` and `black`: distances of the two checkers from `middle`, in metres. */
const CHECKERS = { unit: 94, r: 0.38, middle: [72, 46] as const, white: -0.38, black: 0.34 };

/** The preview of a set: a light and a dark checker, larger than on the board. */
export const setPreview = (set: number): AtlasFrame => ({
  ...SET,
  draw: () => {
    const { unit, r, middle, white, black } = CHECKERS;
    const canvas = planView(
      [
        { ...checkerFrom(set, 'black', r), at: move(black, 0, 0) },
        { ...checkerFrom(set, 'white', r), at: move(white, 0, -0.02) },
        shadowGround(3, 0.65),
      ],
      SET.w,
      SET.h,
      { unit, origin: middle, fine: 4 },
    );
    const [x, y] = middle;
    const look = SETS[set - 1]!;
    shadeChecker(canvas, look.black.colour, x + black * unit, y, r * unit);
    shadeChecker(canvas, look.white.colour, x + white * unit, y - 0.02 * unit, r * unit);
    return canvas;
  },
});

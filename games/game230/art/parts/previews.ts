import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { INK } from '../../../../art/ui/index.ts';
import { move, planView, shadowGround } from '../../../../art/world/index.ts';
import { board } from './board.ts';
import type { Frame } from './buttons.ts';
import { checkerFrom, shadeChecker } from './pieces.ts';
import { SETS } from './sets.ts';

// What the choosers for boards and checkers show.

const BOARD = { w: 176, h: 124 };
const SET = { w: 150, h: 88 };
/** Places in units of so many pixels, from the middle. */
const CHECKERS = { unit: 94, r: 0.38, middle: [72, 46] as const, white: -0.38, black: 0.34 };

/** The upper left part of a board as a card. */
export const boardPreview = (theme: number): Frame => ({
  ...BOARD,
  draw: async (): Promise<Canvas> => {
    const { w, h } = BOARD;
    const whole = (await board(theme)()) as Canvas;
    const [canvas, g] = newCanvas(w, h);
    const card = (inset: number) => {
      g.beginPath();
      g.roundRect(inset, inset, w - 2 * inset, h - 2 * inset, 16 - inset);
    };
    g.fillStyle = INK;
    card(0);
    g.fill();
    g.fillStyle = '#ffffff';
    card(3);
    g.fill();
    card(5.5);
    g.clip();
    const scale = 0.42;
    g.drawImage(whole, 4, 3, 640 * scale, 655 * scale);
    return canvas;
  },
});

/** A light and a dark checker, larger than on the board. */
export const setPreview = (set: number): Frame => ({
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

import { flipped } from '../../../../art/base/canvas.ts';
import { pointingHand } from '../../../../art/figures/own-eyes/pointing-hand.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  drawing,
  hollow,
  ICONS,
  type Icon,
  type Paper,
  panel,
  pictureOf,
  print,
  roundRect,
  shaded,
  solid,
  TONES,
} from '../../../../art/ui/index.ts';
import { key } from '../../../../art/ui/keyboard-key.ts';
import { moved } from '../../../../art/ui/path.ts';

// The tutorial: a panel with a car that swings from side to side, and below the car the key or finger that steers it.

export const LESSON = { w: 348, h: 424 };

export const lessonWindow: Draw = drawing(LESSON.w, LESSON.h, (paper) => {
  panel(paper, [12, 10, LESSON.w - 24, LESSON.h - 36]);
  const ground = roundRect(30, 28, LESSON.w - 60, 100, 16);
  hollow(paper, ground, { fill: ['#565f72', '#727c91'], shade: '#1a1d42', strength: 0.5, deep: 4 });
  const context = paper.at();
  context.save();
  context.clip(ground);
  context.fillStyle = 'rgba(255,255,255,.5)';
  for (const x of [60, 236]) context.fillRect(x, 76, 52, 4);
  context.restore();
  print(paper, 'HOLD A SIDE TO SLIDE', LESSON.w / 2, 152, 24, '#4A3A78');
});

/** The side that is pressed now: left (0) or right (1). */
type Side = 0 | 1;

/** The two arrow keys. The key of this `side` is pressed. */
export const keys = (side: Side): Draw =>
  drawing(212, 96, (paper) => {
    const signs: Icon[] = [ICONS.back, ICONS.forward];
    for (const [i, sign] of signs.entries()) {
      const held = i === side;
      const x = (i ? 112 : 18) + (side ? -6 : 6);
      const context = paper.at();
      if (held) {
        context.fillStyle = '#ffb422';
        context.fill(roundRect(x - 3, 8, 88, 84, 22));
      }
      paper.inset((part) => key(part, 82, 84, sign), { w: 82, h: 84 }, x + 41, held ? 53 : 48, held ? 0.92 : 1);
    }
  });

interface Phone {
  w: number;
  h: number;
  /** Size of the phone itself, without the hand. */
  long: number;
  high: number;
  /** Pixels by which the game moves the picture to each side. */
  shift: number;
}
export const LYING: Phone = { w: 286, h: 176, long: 196, high: 106, shift: 7 };
export const STANDING: Phone = { w: 190, h: 190, long: 104, high: 172, shift: 14.5 };

function body(paper: Paper, phone: Phone, x: number, y: number, side: Side): void {
  const { long, high } = phone;
  solid(paper, roundRect(-long / 2, -high / 2, long, high, 16), {
    at: [x, y],
    fill: ['#565cb4', '#34388a', '#24276a'],
    depth: 4,
    inkWidth: 3,
    edge: 5,
  });
  const [w, h] = [long - 18, high - 18];
  const screen = roundRect(x - w / 2, y - h / 2, w, h, 8);
  hollow(paper, screen, { fill: ['#717b90', '#8d97ab'], deep: 3 });
  const context = paper.at();
  context.save();
  context.clip(screen);
  context.fillStyle = shaded(context, y - h / 2, y + h / 2, [TONES.amber.light, TONES.amber.face]);
  context.fillRect(side ? x : x - w / 2, y - h / 2, w / 2, h);
  context.fillStyle = '#ffffff';
  for (const [i, sign] of [ICONS.back, ICONS.forward].entries()) {
    context.globalAlpha = i === side ? 1 : 0.45;
    context.fill(moved(sign(), x + (i ? 1 : -1) * 23, y - h * 0.22, 0.34));
  }
  context.restore();
}

/** A phone with a finger on one half of its screen. */
export const touch =
  (phone: Phone, side: Side): Draw =>
  () => {
    const hand = pointingHand(62, 92, { gloves: ['#fff6e6', '#2e9df2'] }, 3);
    return pictureOf(phone.w, phone.h, (paper) => {
      const x = phone.w / 2 + (side ? -phone.shift : phone.shift);
      const y = phone.h - phone.high / 2 - 8;
      body(paper, phone, x, y, side);
      const tip = [x + (side ? 1 : -1) * (phone.long / 2 - 30), y + 24] as const;
      const context = paper.at([tip[0], tip[1], 1, side ? 0.42 : -0.42]);
      context.drawImage(side ? hand : flipped(hand), side ? -21 : -41, -89, 62, 92);
    });
  };

import { rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, ellipse, hollow, polygon, roundRect, SHADOW, solid } from '../../../../art/ui/index.ts';
import { ball as drawBall, tableTennis } from '../../../../art/world/index.ts';
import { glow } from './glow.ts';
import { hand } from './hand.ts';
import { project, TABLE } from './view.ts';

export const ball: Draw = () => drawBall(tableTennis(), 39, { floor: '#3f74d8' });

/** A soft dark spot that grows paler outwards. */
export const shadow = (w: number, h: number): Draw =>
  drawing(w, h, (paper) =>
    glow(paper.at([w / 2, h / 2]), w / 2 - 0.5, h / 2 - 0.5, [
      [0, SHADOW, 0.6],
      [0.55, SHADOW, 0.45],
      [1, SHADOW, 0],
    ]),
  );

const SHADOW_TOP = 154;
/** The table's shadow on the floor. Its far part is hidden behind the table. */
export const tableShadow: Draw = drawing(640, 400, (paper) => {
  const context = paper.at([320, -SHADOW_TOP]);
  const { width, length, height } = TABLE;
  const corner = (side: number, near: number) => project((side * width) / 2 + 0.06, near, -height);
  context.filter = `blur(${20 * paper.k}px)`;
  context.fillStyle = rgba(SHADOW, 0.5);
  context.fill(polygon([corner(-1, 0), corner(1, 0), corner(1, length - 0.25), corner(-1, length - 0.25)]));
});

/** The spots of the ball's trail: the newest (4) is as large as the ball, the oldest (0) larger and paler. */
export const ballTrail = (index: number, w: number, h: number): Draw =>
  drawing(w, h, (paper) => {
    const r = Math.min(w, h) / 2;
    const strength = 0.16 + index * 0.11;
    glow(paper.at([w / 2, h / 2]), r, r, [
      [0, '#FFFFFF', strength],
      [0.6, '#DDEBFF', strength * 0.85],
      [1, '#BFDCFF', 0],
    ]);
  });

/** The mark of a bounce: two rings, flat on the table. */
export const bounceMark: Draw = drawing(37, 21, (paper) => {
  const context = paper.at([18.5, 10.5]);
  const ring = (r: number, width: number, colour: string) => {
    context.strokeStyle = colour;
    context.lineWidth = width;
    context.stroke(ellipse(0, 0, r, r * 0.53));
  };
  ring(16.4, 1.6, 'rgba(255,255,255,.6)');
  ring(10.4, 2.6, '#FFFFFF');
  context.fillStyle = 'rgba(255,226,96,.8)';
  context.fill(ellipse(0, 0, 6.5, 3.4));
});

/** The hand that shows in the tutorial how a finger moves the bat. Its fingertip is in the upper left corner. */
export const finger: Draw = drawing(85, 85, (paper) => hand(paper, [13, 6, 0.74, -0.42]));

/** The card behind a player's points. It hangs from the upper edge of the screen. */
export const scoreCard: Draw = drawing(48, 60, (paper) => {
  solid(paper, roundRect(2.5, -20, 43, 76.5, 9), {
    fill: ['#5E66DC', '#4A4FC4', '#35369A'],
    inkWidth: 2.4,
    depth: 3,
    wall: '#232168',
    edge: 4,
    shadow: 0,
  });
  hollow(paper, roundRect(6.5, 9.5, 35, 42, 5), {
    fill: ['#23285A', '#343A78'],
    shade: '#05061C',
    strength: 0.8,
    lip: '#8C93E8',
  });
});

import { rgba } from '../../../art/base/colour.ts';
import { atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import {
  buttonPicture,
  circle,
  drawing,
  INK,
  label,
  MESSAGE,
  roundRect,
  solid,
  wordPicture,
} from '../../../art/ui/index.ts';
import { BOTTOM, PUCK, TOP } from './parts/colours.ts';
import { paddle, puck } from './parts/pieces.ts';

/** Rings out from where the puck lies. */
const ring: Draw = drawing(236, 236, (paper) => {
  const context = paper.at();
  for (const [width, alpha, blur] of [
    [12, 0.5, 5],
    [5, 1, 0.5],
  ] as const) {
    context.filter = `blur(${blur * paper.k}px)`;
    context.strokeStyle = rgba('#f4ffd0', alpha);
    context.lineWidth = width;
    context.stroke(circle(118, 118, 106));
  }
});

/** A goal's line: calm, then as it blinks. */
const wicket = (core: string, coat: string): Draw =>
  drawing(268, 8, (paper) => {
    const context = paper.at();
    context.fillStyle = coat;
    context.fill(roundRect(0, 0, 268, 8, 4));
    context.fillStyle = core;
    context.fill(roundRect(3, 2.2, 262, 3.6, 1.8));
  });

/** How many play on this device. */
const mode = (players: 1 | 2): Draw =>
  drawing(64, 64, (paper) => {
    solid(paper, roundRect(5, 9, 54, 44, 15), {
      fill: ['#7C83F0', '#5358CF', '#3C3DA6'],
      wall: '#262473',
      depth: 4,
      inkWidth: 3,
      shadow: 0,
    });
    label(paper, `${players}P`, 32, 31, { size: 30 });
  });

export default [
  atlas({
    file: 'images/pieces.png',
    form: 'table',
    colours: 'all',
    frames: {
      ball: { w: 102, h: 102, draw: puck(102, 35, PUCK) },
      player: { w: 226, h: 225, draw: paddle(226, 225, 66, BOTTOM) },
      cpu: { w: 226, h: 226, draw: paddle(226, 226, 68, TOP) },
    },
  }),
  atlas({
    file: 'images/play.png',
    form: 'table',
    frames: {
      ballring: { w: 236, h: 236, draw: ring },
      'wicket/00': { w: 268, h: 8, draw: wicket('#ffffff', '#9fd4ff') },
      'wicket/01': { w: 268, h: 8, draw: wicket('#fff3a0', '#ff3b30') },
      'gamemode/00': { w: 64, h: 64, draw: mode(1) },
      'gamemode/01': { w: 64, h: 64, draw: mode(2) },
      btnpause: { w: 82, h: 82, draw: buttonPicture(82, 82, { icon: 'pause', tone: 'amber' }) },
      'goal/00': { w: 485, h: 179, draw: wordPicture('GOAL!', 485, 179) },
      'goal/01': {
        w: 485,
        h: 179,
        draw: wordPicture('GOAL!', 485, 179, { ...MESSAGE.gold, ...MESSAGE.loss, warp: MESSAGE.gold.warp }),
      },
      'gameover/00': { w: 478, h: 94, draw: wordPicture('YOU WIN!', 478, 94, { ...MESSAGE.win, warp: undefined }) },
      'gameover/01': { w: 478, h: 94, draw: wordPicture('YOU LOSE', 478, 94, { ...MESSAGE.loss, warp: undefined }) },
      tap: {
        w: 370,
        h: 66,
        draw: drawing(370, 66, (paper) => {
          label(paper, 'TAP TO PLAY AGAIN', 185, 31, { size: 39, ink: INK });
        }),
      },
    },
  }),
] satisfies Recipe[];

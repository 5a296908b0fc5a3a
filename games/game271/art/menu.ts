import { newCanvas } from '../../../art/base/canvas.ts';
import { painted } from '../../../art/cups/interface.ts';
import {
  BALL_UNDER_FOOT,
  figure,
  MOODS,
  onTheBall,
  PEOPLE,
  portrait,
  shadow,
  sway,
  type Who,
} from '../../../art/figures/index.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { hollow, INK, type Paper, roundRect } from '../../../art/ui/index.ts';
import { ball, football, trophy } from '../../../art/world/index.ts';
import { striker } from './parts/striker.ts';
import { title } from './parts/title.ts';

const TALL = 250;
const FINE = 1.8;
const keeper: Who = {
  ...PEOPLE.pike,
  shirt: ['#ff8a2a', '#1c2440'],
  shorts: ['#1c2440', '#ff8a2a'],
  socks: ['#ff8a2a', '#1c2440'],
  gloves: ['#f4f5f8', '#e5303a'],
  cut: { sleeve: 48 },
};

/** A person beside the menu, 230 × 290 units large. */
const person = (who: Who, pose: Parameters<typeof figure>[0]['pose'], yaw: number, hasBall = false): AtlasFrame => {
  const [w, h] = [Math.round(230 * FINE), Math.round(290 * FINE)];
  return {
    w,
    h,
    tolerance: 3,
    draw() {
      const shown = figure({
        pose,
        yaw,
        who,
        mood: MOODS.happy,
        px: TALL,
        density: FINE,
        w: 1,
        h: 1.2,
        middle: [0, 92],
      });
      const [canvas, c] = newCanvas(w, h);
      const [x, y] = [w / 2, h - 26 * FINE];
      shadow(c, shown.joints, x, y, TALL * FINE);
      if (hasBall) {
        const size = (29.2 / 178) * TALL * FINE;
        const [left, forward] = BALL_UNDER_FOOT;
        const turn = (yaw * Math.PI) / 180;
        const across = ((left * Math.cos(turn) + forward * Math.sin(turn)) / 178) * TALL * FINE;
        c.drawImage(ball(football(), Math.round(size)), x + across - size / 2, y - size + 3);
      }
      c.drawImage(shown, x - shown.foot[0], y - shown.foot[1]);
      return canvas;
    },
  };
};

/** A piece of the pitch on which the game is explained, 290 × 190 units large. */
const lawn = (paper: Paper) => {
  const c = paper.at();
  c.fillStyle = INK;
  c.fill(roundRect(0, 0, 290, 190, 20));
  const grass = roundRect(3, 3, 284, 184, 17);
  hollow(paper, grass, { fill: ['#3b8f3e', '#5aa63f'], shade: '#123a1c', deep: 5 });
  const g = paper.at();
  g.save();
  g.clip(grass);
  g.fillStyle = 'rgba(255,255,255,.08)';
  for (let x = 3; x < 290; x += 82) g.fillRect(x, 0, 41, 190);
  g.fillStyle = 'rgba(255,255,255,.85)';
  g.fillRect(0, 92, 290, 2.6);
  g.restore();
};

const hand: AtlasFrame = { w: 96, h: 140, draw: () => pointingHand(96, 140, { gloves: ['#fff6e6', '#2e9df2'] }, 3) };

export default [
  atlas({
    file: 'images/menu.webp',
    quality: 86,
    frames: {
      game_name: painted(430, 172, title),
      striker: person(striker, onTheBall, -16, true),
      goalie: person(keeper, sway.at(0.3), 12),
      lawn: painted(290, 190, lawn),
      hand,
    },
  }),
  gameIcon(['#D9B4FF', '#5A2BB8'], (paper) => {
    const cup = trophy(Math.round(56 * paper.k), Math.round(62 * paper.k), { metal: 'gold', noShadow: true });
    putThing(paper, portrait({ who: striker, mood: MOODS.happy, px: Math.round(86 * paper.k) }), 40, 45, 88);
    putThing(paper, cup, 79, 70, 48, 0.1);
  }),
] satisfies Recipe[];

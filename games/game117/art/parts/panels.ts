import type { Canvas } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  type ButtonLook,
  button,
  coin,
  drawing,
  hollow,
  INK,
  label,
  MESSAGE,
  numberSlot,
  type Paper,
  type Place,
  panel,
  plate,
  polygon,
  roundRect,
  solid,
  star,
  TONES,
  type Tone,
  word,
} from '../../../../art/ui/index.ts';
import { motorbike } from '../../../../art/world/index.ts';
import { BIKES } from './bikes.ts';
import { type StatSign, sign } from './stats.ts';

// Panels of results and garage, 459 × 300 canvas pixels. The game writes its numbers on them.

const [W, H] = [459, 300];
const window = (paper: Paper) => panel(paper, [6, 5, W - 12, H - 24], { board: 'dark', corner: 28, shadow: 0.3 });

/** Panels of results begin this many pixels higher, because their first row is where other panels have their frame. */
const RAISED = 16;
export const RESULT = { w: W, h: H + 2 * RAISED };

/**
 * Panel of a result: rows on the right, two totals below. The game draws it 25 pixels above the middle of the canvas.
 */
export const resultPanel = (title: string, tone: Tone): Draw =>
  drawing(RESULT.w, RESULT.h, (paper) => {
    panel(paper, [6, 5, W - 12, H - 24 + RAISED], { board: 'dark', corner: 28, shadow: 0.3 });
    const [x, y] = [W / 2, RESULT.h / 2 + 25];
    for (const [left, thing] of [
      [-182, star],
      [27, coin],
    ] as const) {
      numberSlot(paper, [x + left + 17, y + 8, 162, 46]);
      thing(paper, [x + left + 10, y + 31, 0.44]);
    }
    plate(paper, title, x - 40, y - 159, 122, 27, { tone, size: 19 });
  });

/** Icon, name and place of the four upgrades: speed, speed in a slipstream, acceleration and steering. */
const UPGRADES: readonly (readonly [StatSign, string, number, number])[] = [
  ['speed', 'PACE', -188, -36],
  ['top', 'TOP', 22, -36],
  ['pull', 'PULL', -188, 34],
  ['turn', 'TURN', 22, 34],
];

export const upgradePanel: Draw = drawing(W, H, (paper) => {
  window(paper);
  const [x, y] = [W / 2, H / 2];
  for (const [what, name, dx, dy] of UPGRADES) {
    sign(paper, what, [x + dx + 4, y + dy + 2, 0.36]);
    label(paper, name, x + dx + 2, y + dy + 32, { size: 19, inkWidth: 0, depth: [0, 1], face: ['#FFFFFF', '#D9DEFF'] });
    const left = x + (dx < 0 ? -159 : 49);
    for (let i = 0; i < 5; i++)
      hollow(paper, roundRect(left + 3 + 26 * i, y + dy - 9, 24, 13, 4), {
        fill: ['#151a48', '#1f2560'],
        shade: '#05071F',
        lip: '#6D74D8',
        deep: 2,
      });
  }
});

const STATS: readonly (readonly [string, number])[] = [
  ['TOP', 0],
  ['PULL', 1],
  ['GRIP', 2],
  ['TURN', 3],
];
/** Length of a full bar. */
const BAR = 160;

export const bikeShopPanel: Draw = drawing(W, H, (paper) => {
  window(paper);
  const [x, y] = [W / 2, H / 2];
  // The bike stands before a bright wall.
  hollow(paper, roundRect(x - 207, y - 131, 194, 164, 18), {
    fill: ['#FFF8E6', '#FBE8C4'],
    shade: '#7A5420',
    lip: '#8087ee',
    deep: 4,
  });
  for (const [name, i] of STATS) {
    const top = y - 103 + 35 * i;
    label(paper, name, x + 46, top + 9, {
      size: 20,
      align: 'right',
      inkWidth: 0,
      depth: [0, 1],
      face: ['#FFFFFF', '#D9DEFF'],
    });
    hollow(paper, roundRect(x + 52, top - 2, BAR - 6, 22, 8), {
      fill: ['#151a48', '#1f2560'],
      shade: '#05071F',
      lip: '#6D74D8',
      deep: 2,
    });
  }
});

export const statBar: Draw = drawing(BAR - 8, 18, (paper) =>
  solid(paper, roundRect(0.5, 0.5, BAR - 9, 17, 6), {
    fill: ['#C6F77A', '#5FD03A', '#2FA03A'],
    inkWidth: 0,
    shadow: 0,
    edge: 5,
  }),
);
export const upgradeBar: Draw = drawing(24, 13, (paper) =>
  solid(paper, roundRect(1, 1, 22, 11, 3), {
    fill: ['#FFE27A', '#FFB422', '#F58A18'],
    inkWidth: 0,
    shadow: 0,
    edge: 3,
  }),
);

const buyLook = (on: boolean): ButtonLook => ({ tone: on ? TONES.green : TONES.grey, corner: 0.34, dish: 0.4 });
/** Button that buys an upgrade. The game writes the price on it, from 22 pixels left of the middle. */
export const smallBuy = (on: boolean): Draw =>
  drawing(120, 50, (paper) => {
    button(paper, 60, 23, { w: 108, h: 38 }, buyLook(on));
    coin(paper, [27, 22, 0.27]);
  });
export const bigBuy = (on: boolean): Draw =>
  drawing(230, 66, (paper) => {
    button(paper, 115, 31, { w: 216, h: 54 }, buyLook(on));
    coin(paper, [37, 30, 0.42]);
  });

/** The bike, seen from its right side. */
export const bikeIcon = (bike: number, w = 190, h = 135): Canvas =>
  motorbike(w, h, { ...BIKES[bike], above: 0.08, noShadow: true });

export const bikeName = (bike: number, dark: boolean): Draw =>
  drawing(190, 28, (paper) => {
    label(paper, BIKES[bike]!.name, 2, 14, {
      size: 24,
      align: 'left',
      ...(dark
        ? { face: ['#3A2F63', '#2A2250'], body: ['#FFF8E6', '#FFF8E6'], ink: '#FFF8E6', inkWidth: 0, depth: [0, 0] }
        : { body: [INK, INK] }),
    });
  });

/** A chequered flag, 100 units high, that waves to the right. */
export function flag(paper: Paper, at: Place): void {
  solid(paper, roundRect(-43, -48, 9, 98, 4.5), {
    at,
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    inkWidth: 4,
    edge: 3,
    depth: 2,
    wall: '#B4500F',
  });
  const wave = (u: number) => 6 * Math.sin(u * 5.4);
  const steps = Array.from({ length: 17 }, (_, i) => i / 16);
  const edge = (v: number) => steps.map((u) => [-34 + u * 84, -44 + v + wave(u) - u * 4] as [number, number]);
  solid(paper, polygon([...edge(0), ...edge(56).reverse()]), {
    at,
    fill: ['#FFFFFF', '#F0F3FF'],
    inkWidth: 4,
    edge: 5,
    depth: 3,
    wall: '#8E98BE',
    paint: (g) => {
      g.fillStyle = INK;
      for (let i = 0; i < 6; i++)
        for (let j = 0; j < 4; j++) {
          if ((i + j) % 2) continue;
          const at = (u: number, v: number) => [-34 + u * 84, -44 + v * 14 + wave(u) - u * 4] as const;
          g.beginPath();
          g.moveTo(...at(i / 6, j));
          g.lineTo(...at((i + 0.5) / 6, j));
          g.lineTo(...at((i + 1) / 6, j));
          g.lineTo(...at((i + 1) / 6, j + 1));
          g.lineTo(...at((i + 0.5) / 6, j + 1));
          g.lineTo(...at(i / 6, j + 1));
          g.fill();
        }
    },
  });
}

import { clock } from '../../../../art/ui/index.ts';
/** A ringing clock, with red arcs on both sides. */
export function timeUp(paper: Paper, at: Place): void {
  const g = paper.at(at);
  g.strokeStyle = rgba('#FF5A48', 0.95);
  g.lineWidth = 7;
  g.lineCap = 'round';
  for (const side of [-1, 1])
    for (const r of [54, 68]) {
      g.beginPath();
      g.arc(0, 0, r, side > 0 ? -0.5 : Math.PI - 0.5, side > 0 ? 0.5 : Math.PI + 0.5);
      g.stroke();
    }
  clock(paper, at);
}

export const raceEnd = (won: boolean): Draw =>
  won
    ? drawing(545, 319, (paper) => {
        flag(paper, [172, 116, 1.66, -0.14]);
        flag(paper, [350, 112, 1.66, 0.1]);
        word(paper, 'FINISH!', 272, 278, { ...MESSAGE.gold, size: 112 });
      })
    : drawing(217, 243, (paper) => {
        timeUp(paper, [108, 84, 1.3]);
        word(paper, 'TIME UP!', 108, 226, { ...MESSAGE.loss, size: 50, track: 1, warp: undefined, depth: [0, 5] });
      });

export const timeIcon: Draw = drawing(37, 38, (paper) => clock(paper, [18, 20, 0.36]));

import type { Canvas, Context } from '../../base/canvas.ts';
import {
  castShadow,
  diveHigh,
  diveLow,
  figure,
  HAIR,
  HATS,
  inPlace,
  jump,
  MOODS,
  PATTERNS,
  PEOPLE,
  type Pose,
  penalty,
  type Shape,
  scoop,
  shadow,
  sway,
  type Who,
} from '../../figures/index.ts';
import { batSwing } from '../../figures/movements/batting.ts';
import { raiseGun, reload } from '../../figures/movements/clay-shooting.ts';
import { crouch, pitch } from '../../figures/movements/pitching.ts';
import { board, GRASS, K, SAND, SKY } from './board.ts';

const STRIKER: Who = {
  ...PEOPLE.rusty,
  shirt: ['#e8323c', '#ffffff', '#ffd02a'],
  pattern: PATTERNS.sides,
  shorts: ['#ffffff', '#e8323c'],
  socks: ['#e8323c', '#ffffff'],
  boots: ['#22306e', '#ffe14a'],
  number: 10,
  numberEdge: '#8f1420',
};
const KEEPER: Who = {
  ...PEOPLE.mia,
  bulk: 0.95,
  waist: 0.9,
  shirt: ['#ffc21f', '#1c2440'],
  shorts: ['#1c2440', '#ffc21f'],
  socks: ['#ffc21f', '#1c2440'],
  boots: ['#1c2440', '#ffffff'],
  gloves: ['#ff4f8b', '#ffffff'],
  palm: '#fff6e0',
  cut: { sleeve: 48 },
};
const BATTER: Who = {
  ...PEOPLE.amir,
  style: HAIR.closeCut,
  hat: HATS.helmet,
  accessory: '#d8262f',
  shirt: ['#ffffff', '#d8262f'],
  pattern: PATTERNS.pins,
  shorts: ['#f7f5f0', '#d8262f'],
  cut: { legs: 66, sock: 22 },
  socks: ['#d8262f', '#ffffff'],
  boots: ['#1c2230', '#ffffff'],
  number: 24,
};
const SHOOTER: Who = {
  ...PEOPLE.mia,
  earmuffs: true,
  accessory: '#2b2f3a',
  band: '#ff7a1a',
  shirt: ['#ffffff', '#ff7a1a'],
  pattern: PATTERNS.yoke,
  shorts: ['#3a4a78', '#3a4a78'],
  cut: { legs: 78 },
};

/** Draws a figure with its shadow. The feet are at x, y, in units. */
function put(c: Context, shape: Shape, x: number, y: number): void {
  const drawn = figure({ density: K, h: 1.5, w: 1.6, middle: [0, 108], ...shape });
  shadow(c, drawn.joints, x * K, y * K, (shape.px ?? 250) * K);
  c.drawImage(drawn, x * K - drawn.foot[0], y * K - drawn.foot[1]);
}
const row = (c: Context, poses: readonly Pose[], shape: Omit<Shape, 'pose'>, x: number, y: number, step: number) => {
  for (const [i, pose] of poses.entries()) put(c, { ...shape, pose: inPlace(pose).pose }, x + i * step, y);
};
const at = (movement: { at(time: number): Pose }, ...times: number[]) => times.map((time) => movement.at(time));

/** The penalty taker from behind, from the first step until after the kick. */
export const penaltyTaker = (): Canvas =>
  board(780, 230, GRASS, (c) =>
    row(
      c,
      at(penalty, 0, 0.3, 0.72, 0.95, 1.2, 1.45, 2.1),
      { px: 180, yaw: 142, who: STRIKER, mood: MOODS.effort },
      60,
      212,
      108,
    ),
  );

export const goalkeeper = (): Canvas =>
  board(780, 300, GRASS, (c) => {
    const look = { px: 110, who: KEEPER, mood: MOODS.effort };
    row(c, at(sway, 0, 0.3), { ...look, mood: MOODS.focus }, 70, 160, 110);
    row(c, at(jump, 0.3, 0.48), look, 300, 160, 110);
    row(c, at(scoop, 0.45, 0.9), look, 520, 160, 110);
    row(c, at(diveHigh, 0.3, 0.5, 1.15), { ...look, w: 2, middle: [0, 90] }, 70, 285, 140);
    row(c, at(diveLow, 0.32, 0.8), { ...look, w: 2, middle: [0, 70] }, 530, 285, 160);
  });

export const batting = (): Canvas =>
  board(780, 260, SAND, (c) => {
    const look = { px: 150, yaw: 62, above: 20, who: BATTER, mood: MOODS.effort, w: 1.8 };
    for (const [i, pose] of at(batSwing, 0, 2, 3, 4, 5, 8).entries()) {
      const drawn = figure({ ...look, pose, density: K, h: 1.6, middle: [0, 108] });
      const [x, y] = [(70 + i * 108) * K, 236 * K] as const;
      castShadow(c, drawn, drawn.foot, x, y, { blur: 3 * K });
      c.drawImage(drawn, x - drawn.foot[0], y - drawn.foot[1]);
    }
    const fielder: Who = { ...PEOPLE.theo, style: HAIR.closeCut, hat: HATS.cap, shirt: ['#2358dc', '#ffffff'] };
    const kit: Who = { ...fielder, accessory: '#2358dc', band: '#173b9c', shorts: ['#ffffff', '#ffffff'] };
    put(c, { pose: inPlace(pitch.at(15)).pose, px: 90, who: { ...kit, cut: { legs: 66 } } }, 716, 116);
    put(c, { pose: crouch, px: 130, yaw: 180, who: { ...kit, cut: { legs: 66 } } }, 716, 236);
  });

export const skeet = (): Canvas =>
  board(780, 200, SKY, (c) => {
    const look = { px: 150, yaw: 78, above: 6, who: SHOOTER, mood: MOODS.focus, w: 1.8 };
    row(c, [...at(raiseGun, 0, 4, 9), ...at(reload, 8, 15)], look, 60, 186, 150);
  });

/** Players from all sides, as small as on a pitch. */
export const small = (): Canvas =>
  board(780, 76, GRASS, (c) => {
    const people = Object.values(PEOPLE);
    for (let i = 0; i < 13; i++)
      put(
        c,
        {
          pose: inPlace(penalty.at(0.25 + i * 0.1)).pose,
          yaw: i * 28,
          px: 48,
          who: { ...people[i % people.length]!, shirt: ['#2358dc', '#ffffff'], pattern: PATTERNS.band, number: i + 1 },
        },
        34 + i * 59,
        68,
      );
  });

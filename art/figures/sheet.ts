import { mkdirSync, writeFileSync } from 'node:fs';
import { type Canvas, newCanvas } from '../base/canvas.ts';
import { useFonts } from '../base/fonts.ts';
import {
  archer,
  batHit,
  batReady,
  bigHead,
  dress,
  type Figure,
  figure,
  geometry,
  gloves,
  jumpShot,
  type Kit,
  keeper,
  kick,
  MOODS,
  ownEyes,
  PATTERNS,
  type PatternName,
  PEOPLE,
  portrait,
  type Shape,
  shadow,
  stand,
  type Who,
} from './index.ts';

// Draws a contact sheet of everything this library can do: npx tsx art/figures/sheet.ts
const WIDTH = 1600;
const [canvas, c] = newCanvas(WIDTH, 1330);
useFonts();

const blue: Kit = {
  shirt: ['#2358dc', '#ffffff', '#ffd02a'],
  pattern: 'band',
  chestNumber: false,
  shorts: ['#ffffff', '#2358dc'],
  socks: ['#2358dc', '#ffffff'],
  boots: ['#ff5a2b', '#ffe14a'],
  number: 10,
  numberEdge: '#12307e',
};
const goalkeeper: Who = {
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
const basketball: Who = {
  ...PEOPLE.dee,
  shirt: ['#7a3fe0', '#ffd23e'],
  pattern: 'sides',
  shorts: ['#7a3fe0', '#ffd23e'],
  cut: { sleeve: 0, legs: 34, sock: 22 },
  socks: ['#ffffff', '#7a3fe0'],
  boots: ['#ffffff', '#ff5a2b'],
  ball: ['#f58a2a', '#5e2a10'],
};
const batter: Who = {
  ...PEOPLE.amir,
  beard: 0,
  style: 'cap',
  accessory: '#d8262f',
  band: '#a8161f',
  shirt: ['#ffffff', '#d8262f'],
  pattern: 'pins',
  shorts: ['#f7f5f0', '#d8262f'],
  cut: { legs: 66, sock: 22 },
  socks: ['#d8262f', '#ffffff'],
  boots: ['#1c2230', '#ffffff'],
  wood: '#e0a05a',
};

function panel(y: number, h: number, title: string): void {
  c.fillStyle = '#6ab845';
  c.fillRect(0, y, WIDTH, h);
  c.fillStyle = '#173d12';
  c.font = '14px "Baloo 2"';
  c.fillText(title, 12, y + 18);
}
function put(drawn: Figure, x: number, y: number, px: number): void {
  shadow(c, drawn.joints, x, y, px);
  c.drawImage(drawn, Math.round(x - drawn.foot[0]), Math.round(y - drawn.foot[1]));
}
const show = (shape: Shape, x: number, y: number) => put(figure(shape), x, y, shape.px ?? 250);
const row = (pictures: Canvas[], y: number, step: number) => {
  for (const [i, picture] of pictures.entries()) c.drawImage(picture, 10 + i * step, y);
};

panel(0, 300, 'Run-up and kick');
for (const [i, pose] of kick.entries())
  show({ pose, yaw: 78, who: { ...PEOPLE.rusty, ...blue }, mood: MOODS.effort, px: 250 }, 130 + i * 262, 285);

panel(304, 260, 'Keeper, jump shot, batter');
const wide = { w: 1.7, h: 1.5, px: 178, who: goalkeeper, mood: MOODS.effort };
show({ pose: keeper.ready, px: 178, who: goalkeeper, mood: MOODS.focus }, 110, 540);
show({ ...wide, pose: keeper.low, middle: [-20, 60] }, 360, 540);
show({ ...wide, pose: keeper.high, middle: [14, 105] }, 660, 540);
show({ pose: jumpShot, yaw: -42, who: basketball, px: 150, h: 1.7, w: 1.4, middle: [0, 128] }, 920, 545);
show({ pose: batReady, yaw: 18, who: batter, px: 168, h: 1.6, middle: [0, 116] }, 1130, 545);
show({ pose: batHit, yaw: 18, who: batter, px: 168, h: 1.4, w: 1.8, middle: [0, 100] }, 1380, 545);

panel(568, 140, 'One pose in 14 patterns');
const standing = geometry({ pose: stand, yaw: 10, px: 96, mood: MOODS.calm });
for (const [i, pattern] of (Object.keys(PATTERNS) as PatternName[]).entries()) {
  const kit: Kit = { ...blue, pattern, shirt: ['#7a3fe0', '#ffd02a', '#ffffff'], number: undefined };
  put(dress(standing, kit), 60 + i * 112, 695, 96);
}

panel(712, 90, '48 px');
for (const [i, pose] of [...kick, ...kick].entries())
  show({ pose, yaw: i * 30, who: { ...PEOPLE.zola, ...blue }, px: 48 }, 80 + i * 70, 795);

panel(806, 110, 'Big heads');
const everyone = Object.values(PEOPLE);
row(
  everyone.map((who, i) => bigHead({ who, mood: i % 2 ? MOODS.sad : MOODS.happy, swing: i % 2 ? 0 : 58 })),
  812,
  130,
);

panel(920, 200, 'Portraits');
row(
  everyone.map((who) => portrait({ who: { ...who, ...blue }, mood: MOODS.grin, px: 124 })),
  950,
  131,
);

panel(1124, 206, 'Own eyes');
const view = { w: 330, h: 206 };
c.drawImage(ownEyes(gloves({ gap: 16 }), goalkeeper, { ...view, span: 52, middle: [0, -6] }), 100, 1124);
const archerKit: Who = {
  shirt: ['#2f7d4f', '#ffd02a'],
  gloves: ['#7a4a2a', '#7a4a2a'],
  accessory: '#c8342c',
  wood: '#d98a3c',
};
c.drawImage(ownEyes(archer(), archerKit, { ...view, span: 50, middle: [-1, -5] }), 600, 1124);
c.drawImage(ownEyes(archer(0), archerKit, { ...view, span: 50, middle: [-1, -5] }), 1000, 1124);

mkdirSync('.cache', { recursive: true });
writeFileSync('.cache/figures.png', canvas.toBuffer('image/png'));

// Draws the whole interface kit on one sheet, to see what a change does to the look:
// npx tsx art/ui/sheet.ts  →  .cache/ui.png
import { mkdirSync, writeFileSync } from 'node:fs';
import { newCanvas } from '../base/canvas.ts';
import * as ui from './index.ts';

const [WIDTH, HEIGHT] = [1600, 1130];
const [canvas, context] = newCanvas(WIDTH, HEIGHT);
context.fillStyle = ui.shaded(context, 0, HEIGHT, ['#DFE8F3', '#C3D0E2']);
context.fillRect(0, 0, WIDTH, HEIGHT);
context.fillStyle = '#4FAB49';
context.fill(ui.roundRect(12, 716, 1000, 402, 18));

const times: Record<string, number> = {};
/** Draws `paint` into w × h pixels at x, y. */
async function show(name: string, x: number, y: number, w: number, h: number, draw: ReturnType<typeof ui.drawing>) {
  const start = performance.now();
  context.drawImage(await draw(), x, y);
  times[name] = Math.round((times[name] ?? 0) + performance.now() - start);
  if (process.argv.includes('--frames')) context.strokeRect(x + 0.5, y + 0.5, w - 1, h - 1);
}
const paint = (name: string, x: number, y: number, w: number, h: number, draw: (paper: ui.Paper) => void, unit = 1) =>
  show(name, x, y, w, h, ui.drawing(w, h, draw, unit));

for (const [i, title] of [ui.tableTennis, ui.airHockey, ui.archery, ui.eightBall].entries())
  await paint(title.name, 6 + i * 398, 4, 392, 200, title);

const tones = ['green', 'amber', 'blue', 'red'] as const;
for (const [i, icon] of ui.ICON_NAMES.entries())
  await show(
    'round',
    10 + (i % 8) * 76,
    216 + Math.floor(i / 8) * 76,
    72,
    72,
    ui.buttonPicture(72, 72, { icon, tone: tones[i % 4] }),
  );
for (const [i, tone] of tones.entries())
  for (const [j, state] of (['up', 'down', 'off'] as const).entries()) {
    const [x, y] = [10 + j * 206, 448 + i * 64];
    await show('round', x, y, 58, 58, ui.buttonPicture(58, 58, { icon: 'play', tone, state }));
    await show('wide', x + 62, y, 130, 58, ui.buttonPicture(130, 58, { label: 'PLAY', tone, state }));
  }

await paint('pause', 636, 208, 296, 344, (paper) => {
  ui.panel(paper, [20, 34, 256, 278]);
  ui.plate(paper, 'PAUSED', 148, 36, 182, 46);
  ui.button(paper, 148, 110, { w: 189, h: 64 }, { icon: 'play', label: 'RESUME' });
  ui.button(paper, 148, 184, { w: 189, h: 64 }, { tone: 'amber', icon: 'restart', label: 'RESTART' });
  for (const [i, icon] of (['home', 'sound', 'settings'] as const).entries())
    ui.button(paper, 82 + i * 66, 259, { w: 58, h: 58 }, { tone: 'blue', icon });
  ui.button(paper, 264, 44, { w: 42, h: 42 }, { tone: 'red', icon: 'close' });
});
await paint('result', 926, 200, 312, 398, (paper) => {
  ui.panel(paper, [20, 78, 272, 274]);
  ui.star(paper, [78, 86, 0.86, -0.22]);
  ui.star(paper, [234, 86, 0.86, 0.22], false);
  ui.star(paper, [156, 58, 1.16]);
  ui.label(paper, 'LEVEL 7', 156, 138, { size: 22, face: ['#FFFFFF', '#FFE9B8'], ink: '#4A46B8', inkWidth: 3 });
  ui.numberSlot(paper, [52, 160, 208, 56]);
  ui.label(paper, '12 480', 156, 187.5, { size: 45, ...ui.GOLD_NUMBER });
  ui.star(paper, [70, 238, 0.22]);
  ui.print(paper, 'BEST 15 200', 83, 243.5, 15, '#7A5A3A', { align: 'left' });
  ui.coin(paper, [208, 238, 0.29]);
  ui.print(paper, '+120', 223, 243.5, 16, '#B3560E', { align: 'left' });
  ui.button(paper, 70, 306, { w: 64, h: 64 }, { tone: 'blue', icon: 'home' });
  ui.button(paper, 156, 304, { w: 96, h: 96 }, { icon: 'next' });
  ui.button(paper, 242, 306, { w: 64, h: 64 }, { tone: 'amber', icon: 'restart' });
});
const item = (paper: ui.Paper) => ui.bat(paper, [84, 82, 0.92, 0.5]);
await paint('card', 1236, 206, 172, 250, (paper) => ui.shopCard(paper, { name: 'FIREBAT', price: '250', item }));
await paint('card', 1412, 206, 172, 250, (paper) =>
  ui.shopCard(paper, {
    name: 'MIDNIGHT',
    mark: 'OWNED',
    tone: 'blue',
    tint: ['#C9F5E0', '#6FD3A8', '#2FA37C'],
    item: () => ui.poolBall(paper, [86, 86, 0.92, -0.1]),
  }),
);
await paint('tile', 1244, 462, 108, 116, (paper) => ui.levelTile(paper, '7', 'done', 3));
await paint('tile', 1354, 462, 108, 116, (paper) => ui.levelTile(paper, '8', 'open'));
await paint('tile', 1464, 462, 108, 116, (paper) => ui.levelTile(paper, '', 'locked'));
await paint('bar', 1240, 590, 290, 44, (paper) => ui.bar(paper, [12, 10, 266, 26], 0.64));
for (const [i, thing] of [ui.star, ui.coin, ui.heart, ui.clock, ui.spark, ui.bat, ui.target, ui.mallet].entries()) {
  await show('thing', 640 + i * 52, 610, 48, 48, ui.thingPicture(thing, 48, 48));
  await show('thing', 640 + i * 52, 666, 28, 28, ui.thingPicture(thing, 28, 28));
}

await show('message', 40, 830, 330, 150, ui.wordPicture('GOAL!', 330, 150));
await show('message', 560, 740, 430, 130, ui.wordPicture('PERFECT!', 430, 130, ui.MESSAGE.ice));
await show('message', 30, 1000, 430, 100, ui.wordPicture('GAME OVER', 430, 100, ui.MESSAGE.loss));
await show('message', 520, 940, 440, 160, ui.wordPicture('YOU WIN', 440, 160, ui.MESSAGE.win));
await paint('score', 40, 730, 460, 80, (paper) => {
  ui.capsule(paper, [36, 20, 120, 36]);
  ui.coin(paper, [36, 38, 0.6]);
  ui.label(paper, '1 250', 100, 38, { size: 25, inkWidth: 2.4 });
  for (let i = 0; i < 3; i++) ui.heart(paper, [202 + i * 44, 38, 0.46], i < 2);
  ui.capsule(paper, [340, 20, 110, 36]);
  ui.clock(paper, [340, 38, 0.56]);
  ui.label(paper, '0:47', 400, 38, { size: 26, inkWidth: 2.4 });
});

await paint('flip', 1024, 716, 560, 74, (paper) => {
  for (let i = 0; i < 10; i++) ui.flipDigit(paper, String(i), 34 + i * 54, 35, 50, 58);
});
await paint('lamps', 1024, 800, 560, 74, (paper) => {
  ui.lampBoard(paper, 2, 2, 556, 70);
  for (let i = 0; i < 10; i++) ui.lampDigit(paper, String(i), 37 + i * 54, 37, 58);
});
for (const [i, digit] of ui.digitFrames(50, 72).entries()) await show('counter', 1030 + i * 50, 884, 50, 72, digit);
for (const [i, tone] of Object.values(ui.TONES).entries())
  for (const [j, colour] of Object.values(tone).slice(0, 5).entries()) {
    context.fillStyle = colour;
    context.fillRect(1030 + i * 90, 980 + j * 15, 84, 15);
  }

mkdirSync('.cache', { recursive: true });
writeFileSync('.cache/ui.png', canvas.toBuffer('image/png'));
console.log(times);

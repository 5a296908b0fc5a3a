import { grid, type Recipe } from '../../../art/recipe.ts';
import {
  barSlot,
  capsule,
  circle,
  coin,
  drawing,
  GOLD_NUMBER,
  hollow,
  ICONS,
  label,
  numberSlot,
  type Paper,
  panel,
  print,
  roundRect,
  SLOT,
  star,
  type WordLook,
} from '../../../art/ui/index.ts';
import { CAPTION, GOLDEN } from '../../../art/ui/race/captions.ts';
import { UPGRADE_SIGNS } from '../../../art/ui/race/upgrade-signs.ts';

const DARK = { board: 'dark', corner: 20, frameWidth: 8 } as const;
const NARROW = { ...CAPTION, font: 'Saira Condensed', size: 20 } satisfies WordLook;

/** Money and level at the top of most menus. The game writes the numbers. */
function statusStrip(paper: Paper): void {
  capsule(paper, [10, 4, 178, 40]);
  coin(paper, [24, 24, 0.36]);
  capsule(paper, [476, 4, 156, 40]);
  star(paper, [492, 24, 0.33]);
  label(paper, 'LEVEL', 553, 14.5, { ...NARROW, align: 'right' });
  barSlot(paper, [526, 27, 97, 11]);
}

const STATS = [
  ['engineIcon', 'ENGINE'],
  ['accIcon', 'GEARS'],
  ['wheelsIcon', 'GRIP'],
  ['weightIcon', 'WEIGHT'],
  ['nitroIcon', 'NITRO'],
] as const;

/** Icons, names and empty bars for a truck's stats, and its rating below them. `top` is the y of the first bar. */
function statRows(paper: Paper, top: number): void {
  for (const [i, [sign, name]] of STATS.entries()) {
    const y = top + 35 * i;
    paper.inset(UPGRADE_SIGNS[sign]!, { w: 96, h: 96 }, 534, y - 2, 0.32);
    label(paper, name, 558, y - 11, { ...NARROW, align: 'left' });
    barSlot(paper, [557, y, 124, 14]);
  }
  label(paper, 'RATING', 642, top + 182.5, { ...GOLDEN, size: 22, align: 'right' });
}

function map(paper: Paper): void {
  statusStrip(paper);
}

function offer(paper: Paper): void {
  panel(paper, [506, 58, 192, 304], DARK);
  statRows(paper, 160);
  statusStrip(paper);
}

function customise(paper: Paper): void {
  panel(paper, [506, 106, 192, 250], DARK);
  statusStrip(paper);
}

/** The captions "prize", "rival" and "road" beside the waiting trucks. */
function racePreview(paper: Paper): void {
  panel(paper, [506, 54, 192, 300], DARK);
  for (const [text, y] of [
    ['PRIZE', 206],
    ['RIVAL', 256],
    ['ROAD', 306],
  ] as const) {
    label(paper, text, 586, y, { ...CAPTION, size: 23, align: 'right' });
  }
  panel(paper, [84, 362, 410, 76], DARK);
}

/**
 * The colon after minutes that are written at `x`. Hundredths need no sign before them, because their digits are
 * smaller.
 */
function clockPoints(paper: Paper, x: number): void {
  const context = paper.at();
  context.fillStyle = '#FFE9B0';
  for (const y of [134, 149]) context.fill(circle(x + 30.5, y, 2.8));
}

function raceComplete(paper: Paper): void {
  panel(paper, [42, 60, 622, 284], DARK);
  const context = paper.at();
  context.fillStyle = 'rgba(140,150,255,0.25)';
  context.fillRect(344, 94, 3, 86);
  context.fillRect(62, 186, 570, 3);
  for (const [text, x] of [
    ['YOU', 231],
    ['RIVAL', 519],
  ] as const) {
    label(paper, text, x, 100, { ...GOLDEN, size: 25, align: 'left' });
    clockPoints(paper, x - 1);
  }
  const small = { ...CAPTION, size: 20, align: 'left' } as const;
  label(paper, 'PRIZE', 102, 203, small);
  label(paper, 'JUMP', 195, 203, small);
  label(paper, 'LEAD', 288, 203, small);
  label(paper, 'LEVEL', 381, 203, small);
  label(paper, 'YOU GET', 540, 222, { ...GOLDEN, size: 25, align: 'left' });
  numberSlot(paper, [492, 236, 160, 62]);
  coin(paper, [514, 267, 0.44]);
  statusStrip(paper);
}

function credits(paper: Paper): void {
  panel(paper, [90, 70, 520, 296]);
  label(paper, 'MONSTER TRUCKS', 350, 118, { ...GOLD_NUMBER, size: 44 });
  print(paper, 'TWELVE TRUCKS, A HUNDRED RACES', 350, 176, 25, '#4A3A78');
  print(paper, 'THANK YOU FOR PLAYING!', 350, 214, 27, '#B3560E');
  const small = { font: 'Baloo 2' } as const;
  print(paper, 'Trucks, makes and places are invented.', 350, 256, 21, '#7A5A3A', small);
  print(paper, 'Lettering (SIL OFL): Lilita One,', 350, 292, 20, '#7A5A3A', small);
  print(paper, 'Saira Condensed, Baloo 2', 350, 318, 20, '#7A5A3A', small);
}

/** Two shelves with a place for the trophy of each page of the map. */
function trophies(paper: Paper): void {
  panel(paper, [18, 52, 664, 326], DARK);
  for (let row = 0; row < 2; row++)
    for (let i = 0; i < 5; i++) {
      hollow(paper, roundRect(32 + 130 * i, 69.5 + 160 * row, 120, 128, 14), SLOT);
      const context = paper.at([92 + 130 * i, 133.5 + 160 * row]);
      context.fillStyle = 'rgba(150,160,255,0.16)';
      context.fill(ICONS.trophy());
    }
  label(paper, 'WIN ALL RACES OF A PLACE FOR ITS TROPHY', 372, 416, { size: 22 });
  statusStrip(paper);
}

function garage(paper: Paper): void {
  panel(paper, [506, 58, 192, 384], DARK);
  statRows(paper, 238.7);
  statusStrip(paper);
}

export default [
  grid({
    file: 'images/panels_700x450.webp',
    w: 700,
    h: 450,
    columns: 4,
    quality: 88,
    frames: [map, offer, customise, racePreview, raceComplete, credits, trophies, garage].map((paint) =>
      drawing(700, 450, paint),
    ),
  }),
] satisfies Recipe[];

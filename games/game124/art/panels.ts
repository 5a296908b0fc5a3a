import { grid, type Recipe } from '../../../art/recipe.ts';
import {
  circle,
  coin,
  drawing,
  GOLD_NUMBER,
  label,
  numberSlot,
  type Paper,
  panel,
  print,
} from '../../../art/ui/index.ts';
import { CAPTION, GOLDEN } from '../../../art/ui/race/captions.ts';
import { buyButton } from './parts/buy.ts';
import { statRows, statusStrip } from './parts/status.ts';
import { titleScreen } from './parts/title.ts';

const DARK = { board: 'dark', corner: 20, frameWidth: 8 } as const;

function credits(paper: Paper): void {
  panel(paper, [90, 84, 520, 282]);
  label(paper, 'DRAG RACING', 350, 128, { ...GOLD_NUMBER, size: 46 });
  print(paper, 'TWELVE CARS, ONE STRAIGHT ROAD', 350, 186, 25, '#4A3A78');
  print(paper, 'THANK YOU FOR PLAYING!', 350, 222, 27, '#B3560E');
  const small = { font: 'Baloo 2' } as const;
  print(paper, 'Cars, makes and places are invented.', 350, 262, 21, '#7A5A3A', small);
  print(paper, 'Lettering (SIL OFL): Lilita One,', 350, 296, 20, '#7A5A3A', small);
  print(paper, 'Saira Condensed, Baloo 2', 350, 322, 20, '#7A5A3A', small);
}

function racePreview(paper: Paper): void {
  panel(paper, [26, 76, 368, 298], DARK);
  panel(paper, [406, 76, 272, 258], DARK);
  statusStrip(paper);
}

/** Draws the two colons of a time. The game writes the time itself at (x, y). */
function clockPoints(paper: Paper, x: number, y: number): void {
  const context = paper.at();
  context.fillStyle = '#FFE9B0';
  for (const [dx, r, ys] of [
    [21.4, 2, [9, 19]],
    [55.8, 1.6, [8, 15]],
  ] as const)
    for (const dy of ys) context.fill(circle(x + dx, y + dy, r));
}

function raceComplete(paper: Paper): void {
  panel(paper, [134, 88, 432, 268], DARK);
  const caption = (text: string, x: number, y: number) =>
    label(paper, text, x, y, { ...CAPTION, size: 20, align: 'right' });
  label(paper, 'YOU', 240, 143, { ...GOLDEN, size: 22, align: 'right' });
  label(paper, 'RIVAL', 420, 143, { ...GOLDEN, size: 22, align: 'right' });
  clockPoints(paper, 248, 128.5);
  clockPoints(paper, 428, 128.5);
  caption('PRIZE', 286, 185.5);
  caption('LEAD', 467, 185.5);
  caption('LOOKS', 286, 215.5);
  caption('LEVEL', 467, 215.5);
  caption('LAUNCH  ×', 392, 245.5);
  caption('GEAR CHANGES  ×', 392, 275.5);
  const context = paper.at();
  context.fillStyle = '#FFE9B0';
  for (const y of [252, 282]) context.fill(circle(413.4, y, 1.7));
  numberSlot(paper, [262, 298, 176, 46]);
  coin(paper, [296, 321, 0.44]);
  statusStrip(paper);
}

function garage(paper: Paper): void {
  panel(paper, [338, 66, 306, 178], DARK);
  statRows(paper, 444, 86);
  statusStrip(paper);
}

function shop(paper: Paper): void {
  garage(paper);
  buyButton(paper);
}

function upgrade(paper: Paper): void {
  panel(paper, [20, 122, 660, 232], DARK);
  statRows(paper, 464, 172);
  for (let step = 0; step < 5; step++) numberSlot(paper, [70 + 44.5 * step, 324, 41, 16]);
  buyButton(paper);
  statusStrip(paper);
}

function customise(paper: Paper): void {
  panel(paper, [58, 122, 584, 112], DARK);
  buyButton(paper);
  statusStrip(paper);
}

const SCREEN = { w: 700, h: 450, columns: 4, quality: 88 } as const;
const frames = (...screens: ((paper: Paper) => void)[]) => screens.map((paint) => drawing(700, 450, paint));

export default [
  grid({ ...SCREEN, file: 'images/panels0_700x450.webp', frames: frames(titleScreen) }),
  grid({ ...SCREEN, file: 'images/panels1_700x450.webp', frames: frames(credits, racePreview, raceComplete) }),
  grid({ ...SCREEN, file: 'images/panels2_700x450.webp', frames: frames(garage, shop, upgrade, customise) }),
] satisfies Recipe[];

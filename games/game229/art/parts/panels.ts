import type { Draw } from '../../../../art/recipe.ts';
import {
  arrow,
  capsule,
  drawing,
  fitted,
  ICONS,
  label,
  moved,
  numberSlot,
  type Paper,
  panel,
  print,
  roundRect,
  solid,
  star,
  TONES,
  type Tone,
  target,
} from '../../../../art/ui/index.ts';
import { balloons } from './balloons.ts';

// Boards for the menus. They have slots where the game writes its numbers.

/** The tag in the upper left corner of a board. The game writes the level's number into its slot, with two digits. */
function levelTag(paper: Paper, { light, face, low, wall }: Tone): void {
  solid(paper, roundRect(22, 16, 68, 78, 16), { fill: [light, face, low], wall, inkWidth: 3.4, depth: 5, edge: 6 });
  numberSlot(paper, [29, 23, 54, 43]);
  label(paper, 'LEVEL', 56, 80, { size: 20 });
}

const board = (paper: Paper, w: number, h: number) =>
  panel(paper, [8, 8, w - 16, h - 24], { corner: 30, frameWidth: 11, depth: 7, shadow: 0.3 });

export const levelBoard: Draw = drawing(472, 361, (paper) => {
  board(paper, 472, 361);
  levelTag(paper, TONES.indigo);
});

const scoreSlot = (paper: Paper, x: number, y: number) => numberSlot(paper, [x - 62, y, 124, 58]);

export const lostBoard: Draw = drawing(472, 361, (paper) => {
  board(paper, 472, 361);
  levelTag(paper, TONES.red);
  scoreSlot(paper, 236, 39);
});

/** The board behind the score of a won level. */
export const winSlot: Draw = drawing(255, 83, (paper) => {
  const { light, face, low, wall } = TONES.amber;
  solid(paper, roundRect(10, 6, 235, 66, 26), {
    fill: [light, face, low],
    wall,
    inkWidth: 3.4,
    depth: 5,
    edge: 8,
    shadow: 0.3,
  });
  scoreSlot(paper, 127.5, 10);
  for (const x of [37, 218]) star(paper, [x, 38, 0.42]);
});

/** The strip for the number of arrows, which the game writes to the right of the middle. */
export const quiver: Draw = drawing(240, 43, (paper) => {
  capsule(paper, [5, 4, 230, 32], 0.2);
  label(paper, 'ARROWS', 68, 20, { size: 20 });
  arrow(paper, [192, 20, 0.46, Math.PI], 108);
});

/**
 * One of the three goals of a level. The game writes the points for it into the slot, 70 pixels above the lower edge.
 */
export const goal = (stars: number, balloon: boolean): Draw => {
  const h = [133, 173, 200][stars - 1]!;
  return drawing(stars === 2 ? 119 : 120, h, (paper) => {
    const foot = h - 8;
    const { light, face, low, wall } = TONES.indigo;
    solid(paper, roundRect(8, foot - 80, 104, 74, 18), {
      fill: [light, face, low],
      wall,
      inkWidth: 3.4,
      depth: 5,
      edge: 6,
      shadow: 0.3,
    });
    numberSlot(paper, [16, foot - 68, 88, 56]);
    const rise = foot - 86;
    if (stars > 1) {
      const k = stars === 2 ? 0.62 : 0.78;
      if (balloon) balloons(paper, 60, rise - 22 * k, k * 1.12);
      else target(paper, [60, rise - 26 * k, k]);
    }
    const places = [
      [[60, 0.5]],
      [
        [42, 0.46],
        [78, 0.46],
      ],
      [
        [32, 0.44],
        [60, 0.56],
        [88, 0.44],
      ],
    ][stars - 1]!;
    for (const [x, size] of places) star(paper, [x!, rise + (stars > 1 ? 2 : -4), size!]);
  });
};

/** The board of the challenge: slots for the burst balloons and for the best run, and room for the lists below. */
export const challengeBoard: Draw = drawing(461, 350, (paper) => {
  board(paper, 461, 350);
  balloons(paper, 84, 62, 0.96);
  numberSlot(paper, [156, 28, 142, 62]);
  capsule(paper, [326, 48, 108, 36], 0.2);
  solid(paper, moved(ICONS.trophy(), 0, 0, 0.34), {
    at: [340, 64],
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    wall: '#B4500F',
    inkWidth: 3,
    depth: 2,
    edge: 3,
  });
  const context = paper.at();
  context.fillStyle = 'rgba(122, 84, 32, .22)';
  for (const row of [1, 2, 3]) context.fillRect(40, 110 + row * 50, 381, 2);
});

/** Names of the four lists, 50 pixels apart. */
export const periods: Draw = drawing(79, 193, (paper) => {
  for (const [row, name] of ['DAY', 'WEEK', 'MONTH', 'EVER'].entries())
    print(paper, name, 67, 32 + row * 50, 20, '#4A3A78', { align: 'right' });
});

export const miniCup: Draw = fitted(34, 40, (paper) => {
  solid(paper, ICONS.trophy(), {
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    wall: '#B4500F',
    inkWidth: 7,
    depth: 6,
    edge: 9,
    shadow: 0,
  });
});

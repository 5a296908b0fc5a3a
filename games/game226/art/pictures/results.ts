import {
  circle,
  clock,
  confetti,
  fitted,
  hollow,
  ICONS,
  MESSAGE,
  type Paper,
  type Place,
  polygon,
  roundRect,
  SLOT,
  solid,
  star,
  thingPicture,
  word,
} from '../../../../art/ui/index.ts';
import { type Drawn, file, sheet, single } from '../parts/files.ts';
import { computer } from '../parts/people.ts';

const cup = (paper: Paper, at: Place) =>
  solid(paper, ICONS.trophy(), {
    at,
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    wall: '#C4570F',
    depth: 5,
    inkWidth: 5,
    edge: 11,
    high: 0.65,
  });

/** Draws the computer's level: its face over five lamps, of which one to five are lit. */
function level(paper: Paper, frame: number, w: number, h: number): void {
  computer(paper, w / 2, h / 2 - 10, 0.78);
  for (let i = 0; i < 5; i++) {
    const lit = i <= frame;
    solid(paper, circle(0, 0, 8), {
      at: [w / 2 + (i - 2) * 19, h - 14 - (2 - Math.abs(i - 2)) * -1.5],
      fill: lit ? ['#FFF2A6', '#FFD23C', '#FFA820'] : ['#4A50A8', '#3A3F92'],
      inkWidth: 3,
      edge: 4,
      shadow: 0.15,
    });
  }
}

const slips: readonly (readonly [x: number, y: number, turn: number, colour: string])[] = [
  [28, 40, 0.5, '#2E9DF2'],
  [58, 84, -0.6, '#F4513F'],
  [24, 96, 1.2, '#4FC03A'],
  [232, 38, -0.4, '#F4513F'],
  [204, 76, 0.8, '#2E9DF2'],
  [236, 92, 0.2, '#FFB422'],
];

export default [
  file('score', thingPicture(star, 80, 72)),
  file('clockIcon', thingPicture(clock, 80, 96)),
  file('highScore', thingPicture(cup, 72, 62)),
  sheet('aiLevel', 5, (paper, frame, { w, h }) => level(paper, frame, w, h)),
  single('guiPanel2', (paper, { w, h }) => hollow(paper, roundRect(6, 6, w - 12, h - 14, 30), SLOT)),
  single('playerWin', (paper, { w }) => {
    for (const [x, y, turn, colour] of slips) confetti(paper, [x, y, 1.5, turn], colour);
    cup(paper, [w / 2, 58, 1.16]);
    word(paper, 'YOU WIN!', w / 2, 158, { ...MESSAGE.win, size: 50 });
  }),
  single('aiWin', (paper, { w, h }) => {
    cup(paper, [w / 2, h / 2 + 2, 1.62]);
    computer(paper, w / 2, h / 2 - 30, 0.62);
  }),
  file(
    'rosette',
    fitted(64, 84, (paper) => {
      const tail = polygon([
        [-16, 10],
        [16, 10],
        [22, 62],
        [6, 50],
        [0, 62],
        [-6, 50],
        [-22, 62],
      ]);
      solid(paper, tail, { fill: ['#F4513F', '#C22A48'], inkWidth: 4, edge: 5 });
      solid(paper, circle(0, 0, 30), {
        fill: ['#FF8A6A', '#F4513F', '#DB3340'],
        wall: '#A41F3C',
        depth: 3,
        inkWidth: 4,
        edge: 8,
      });
      star(paper, [0, -1, 0.44]);
    }),
  ),
] satisfies Drawn[];

import { figure, MOODS, type Pose, stand } from '../../../../art/figures/index.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { robot } from '../../../../art/ui/badge.ts';
import {
  circle,
  drawing,
  ellipse,
  newPath,
  type Paper,
  polyline,
  roundRect,
  solid,
  stroke,
} from '../../../../art/ui/index.ts';
import { type Drawn, file } from '../parts/files.ts';
import { mia, rusty } from '../parts/people.ts';

// The winner and the loser, shown beside the result.

const cheers: Pose = {
  hips: { tilt: 5, twist: -6 },
  spine: { bend: -8, side: -5, twist: 6 },
  head: { nod: -10, tilt: -5 },
  armL: { forward: 166, out: 26, elbow: 14 },
  armR: { forward: 150, out: 30, elbow: 42 },
  legL: { out: 14, forward: 8, twist: 20, knee: 14 },
  legR: { out: 4, twist: 8, knee: 2 },
  hands: 'fist',
};
const hangs: Pose = {
  ...stand,
  spine: { bend: 14, side: -4 },
  head: { nod: 16, tilt: 6 },
  armL: { forward: 6, out: 7, elbow: 8 },
  armR: { forward: 6, out: 7, elbow: 8 },
};

const person =
  (who: typeof rusty, won: boolean): Draw =>
  () =>
    figure({
      who: { ...who, shorts: ['#23285a', '#ffffff'], socks: ['#ffffff', '#23285a'] },
      pose: won ? cheers : hangs,
      mood: won ? MOODS.happy : MOODS.sad,
      yaw: who === rusty ? 22 : -22,
      px: 404,
      w: 256 / 404,
      h: 340 / 404,
      // Drawn from the hips up, because the panel's edge hides the legs.
      middle: [0, 151],
    });

/** Draws the robot, with raised arms if it has won and hanging arms if it has lost. */
function machine(paper: Paper, won: boolean): void {
  const [x, y, k] = [128, won ? 150 : 168, 1.62];
  const steel = { fill: ['#ffffff', '#c9d6ea', '#92a5c6'], wall: '#566a92', inkWidth: 4, depth: 4, edge: 9 } as const;
  for (const side of [-1, 1]) {
    const arm: [number, number][] = won
      ? [
          [34, 52],
          [58, 36],
          [60, 4],
        ]
      : [
          [34, 52],
          [50, 70],
          [50, 110],
        ];
    const line = polyline(arm.map(([across, down]) => [side * across, down]));
    solid(paper, stroke(line, 13), { ...steel, at: [x, y, k] });
    const [across, down] = arm[2]!;
    solid(paper, circle(side * across, down, 11), { ...steel, at: [x, y, k] });
  }
  solid(paper, roundRect(-35, 36, 70, 130, 18), { ...steel, at: [x, y, k] });
  const lamp = won ? ['#B6F07E', '#4FC03A'] : ['#FF8A6A', '#DB3340'];
  solid(paper, circle(0, 70, 12), { at: [x, y, k], fill: lamp, inkWidth: 4 });
  robot(paper, [x, y, k * 1.12]);
  if (won) return;
  // Replaces the robot's smile with a sad mouth.
  const g = paper.at([x, y, k * 1.12]);
  g.fillStyle = '#262d68';
  g.fill(ellipse(0, 8, 13, 4.5));
  g.strokeStyle = '#6df0ff';
  g.lineWidth = 3.5;
  g.lineCap = 'round';
  g.stroke(newPath('M-8 10.5 C-4 7 4 7 8 10.5'));
}

export default [
  file('heroes', [
    person(rusty, true),
    person(rusty, false),
    person(mia, true),
    person(mia, false),
    drawing(256, 340, (paper) => machine(paper, true)),
    drawing(256, 340, (paper) => machine(paper, false)),
  ]),
] satisfies Drawn[];

import { mix, rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  circle,
  drawing,
  ellipse,
  GOLD,
  INK,
  newPath,
  type Paper,
  polygon,
  solid,
  spark,
} from '../../../../art/ui/index.ts';
import { PUCK } from './colours.ts';

// The puck with a face, for the result of a match. It wears a crown after a win, and a plaster after a defeat.

export const HERO = { w: 300, h: 300 };
const [X, Y, R] = [150, 172, 104];

/** A thick disc that faces the viewer. Its rim glows like the puck on the table. */
function disc(paper: Paper, colour: string): void {
  const glow = paper.at([X, Y]);
  const light = glow.createRadialGradient(0, 0, R * 0.9, 0, 0, R * 1.36);
  light.addColorStop(0, rgba(colour, 0.55));
  light.addColorStop(1, rgba(colour, 0));
  glow.fillStyle = light;
  glow.fill(circle(0, 0, R * 1.36));
  const deep = mix(colour, '#145a1e', 0.72);
  solid(paper, circle(0, 0, R), {
    at: [X, Y],
    fill: [mix(colour, '#ffffff', 0.4), colour, mix(colour, deep, 0.35)],
    wall: deep,
    depth: 14,
    inkWidth: 6,
    edge: 13,
    shadow: 0,
  });
  const ring = paper.at([X, Y]);
  ring.lineWidth = 5;
  ring.strokeStyle = rgba('#ffffff', 0.75);
  ring.stroke(circle(0, 0, R * 0.83));
}

function face(paper: Paper, glad: boolean): void {
  const context = paper.at([X, Y]);
  context.lineCap = 'round';
  context.strokeStyle = INK;
  const fill = (colour: string, shape: ReturnType<typeof circle>) => {
    context.fillStyle = colour;
    context.fill(shape);
  };
  for (const side of [-1, 1]) {
    fill('#ffffff', ellipse(side * 31, -16, 21, 25));
    // After a defeat the puck looks at the floor.
    const [x, y] = glad ? [side * 28, -13] : [side * 31, -2];
    fill(INK, ellipse(x, y, 11.5, 14));
    fill('#ffffff', circle(x - 4, y - 6, 4.6));
    context.lineWidth = 8;
    context.stroke(
      newPath(glad ? `M${side * 14} -50 Q${side * 32} -60 ${side * 50} -46` : `M${side * 12} -54 L${side * 50} -38`),
    );
  }
  if (glad) {
    fill(INK, newPath('M-46 22 Q0 40 46 22 Q40 74 0 74 Q-40 74 -46 22 Z'));
    fill('#ff6a7e', ellipse(0, 62, 22, 10));
    fill('#ffffff', newPath('M-38 28 Q0 43 38 28 L35 38 Q0 51 -35 38 Z'));
  } else {
    context.lineWidth = 9;
    context.stroke(newPath('M-30 58 Q0 30 30 58'));
  }
}

function crown(paper: Paper): void {
  const shape = polygon([
    [-62, 26],
    [-72, -34],
    [-34, -8],
    [0, -52],
    [34, -8],
    [72, -34],
    [62, 26],
  ]);
  solid(paper, shape, {
    at: [X, 60, 1, -0.1],
    fill: GOLD,
    wall: '#C4570F',
    inkWidth: 6,
    depth: 6,
    edge: 9,
    shadow: 0.4,
  });
  const stones = paper.at([X, 60, 1, -0.1]);
  for (const [x, colour] of [
    [-36, '#37c8ff'],
    [0, '#ff4fb4'],
    [36, '#37c8ff'],
  ] as const) {
    stones.fillStyle = colour;
    stones.fill(circle(x, 8, 8.5));
  }
}

/** Two crossed plasters over the bump. */
function plaster(paper: Paper): void {
  for (const turn of [0.5, -0.9])
    solid(paper, newPath('M-30 -9 L30 -9 Q39 0 30 9 L-30 9 Q-39 0 -30 -9 Z'), {
      at: [X + 62, Y - 72, 1, turn],
      fill: ['#FFE9CC', '#F6C79A'],
      inkWidth: 4,
      edge: 3,
      shadow: 0,
    });
}

export const hero = (won: boolean): Draw =>
  drawing(HERO.w, HERO.h, (paper) => {
    disc(paper, won ? PUCK : mix(PUCK, '#7f93a8', 0.5));
    face(paper, won);
    if (!won) {
      plaster(paper);
      return;
    }
    crown(paper);
    for (const at of [
      [38, 84, 0.5],
      [262, 110, 0.4],
    ] as const)
      spark(paper, [...at]);
  });

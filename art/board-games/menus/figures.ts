import {
  circle,
  ellipse,
  ICONS,
  INK,
  MATERIAL,
  moved,
  newPath,
  type Paper,
  type Place,
  roundRect,
  solid,
  union,
} from '../../ui/index.ts';
import { person } from './signs.ts';

// Small raised figures with a dark outline, each about 100 units large around the origin.

const common = { inkWidth: 5.5, depth: 4 };

export const player = (paper: Paper, at: Place, fill = ['#9fe8ff', '#3aa8f4', '#1f7bdc'], wall = '#174c9c'): void =>
  solid(paper, person(), { at, ...common, fill, wall, edge: 13, high: 0.7, soft: 0.8 });

/** The computer as a friendly robot. */
export function robot(paper: Paper, at: Place): void {
  const steel = { at, ...common, fill: ['#ffffff', '#c9d6ea', '#92a5c6'], wall: '#566a92' };
  solid(paper, union(roundRect(-3.5, -46, 7, 18, 3), circle(0, -46, 7)), {
    ...steel,
    fill: ['#ff9a7a', '#f4513f'],
    wall: '#a41f3c',
  });
  for (const side of [-1, 1]) solid(paper, roundRect(side * 41 - 7, -12, 14, 26, 5), steel);
  solid(paper, roundRect(-38, -32, 76, 62, 19), { ...steel, edge: 12, high: 0.7 });
  solid(paper, roundRect(-28, -19, 56, 33, 13), { at, fill: ['#1d2454', '#2b3474'], inkWidth: 0, edge: 4, shadow: 0 });
  const g = paper.at(at);
  g.fillStyle = '#6df0ff';
  for (const side of [-1, 1]) g.fill(ellipse(side * 13, -5, 6, 7.5));
  g.strokeStyle = '#6df0ff';
  g.lineWidth = 3.5;
  g.lineCap = 'round';
  g.stroke(newPath('M-8 7 C-4 10.5 4 10.5 8 7'));
}

export function brain(paper: Paper, at: Place): void {
  const lobes = [
    [-24, -18, 19],
    [-4, -28, 18],
    [18, -24, 18],
    [33, -6, 17],
    [24, 12, 16],
    [2, 10, 20],
    [-22, 8, 20],
    [-36, -4, 14],
  ] as const;
  const [first, ...others] = lobes.map(([x, y, r]) => circle(x, y, r));
  const shape = union(first!, ...others, roundRect(8, 18, 15, 22, 7));
  const folds = newPath(
    'M-36 -2 C-26 -10 -20 2 -12 -6 M-16 -34 C-12 -24 -22 -20 -16 -12 M4 -30 C12 -22 2 -14 12 -8 M28 -14 C20 -10 24 0 16 4 M-22 18 C-14 12 -8 20 0 12 M6 0 C-2 -4 -4 4 -8 2',
  );
  solid(paper, shape, {
    at,
    ...common,
    fill: ['#ffc3d8', '#ff8db6', '#ec5a94'],
    wall: '#a02a66',
    edge: 15,
    high: 0.7,
    soft: 0.9,
    after: (g) => {
      g.strokeStyle = 'rgba(150,30,90,.8)';
      g.lineWidth = 4;
      g.lineCap = 'round';
      g.stroke(folds);
    },
  });
}

export const cup = (paper: Paper, at: Place): void =>
  solid(paper, ICONS.trophy(), {
    at,
    ...common,
    fill: ['#fff2a6', '#ffd23c', '#ffa820'],
    wall: '#c4570f',
    edge: 12,
    high: 0.75,
    to: '#e8780f',
    material: { ...MATERIAL.gloss, gloss: 0.7 },
  });

/** A raised sign for "right" (a check mark) or "wrong" (a cross). */
export const mark = (paper: Paper, at: Place, name: 'check' | 'close'): void =>
  solid(paper, ICONS[name](), {
    at,
    ...common,
    ...(name === 'check'
      ? { fill: ['#b6f46a', '#4fc03a', '#2fa03a'], wall: '#1c7a3c' }
      : { fill: ['#ff9a7a', '#f4513f', '#db3340'], wall: '#a41f3c' }),
    edge: 8,
  });

/** The face, long hand or short hand of a clock. The game lays the three pictures over each other. */
export function clockPart(paper: Paper, at: Place, part: 'face' | 'long' | 'short'): void {
  if (part === 'face') {
    solid(paper, circle(0, 0, 42), {
      at,
      ...common,
      fill: ['#7c83f0', '#5358cf', '#3c3da6'],
      wall: '#262473',
      edge: 8,
    });
    solid(paper, circle(0, 0, 31), { at, fill: ['#fffdf2', '#fbe9c8'], inkWidth: 0, edge: 3, shadow: 0 });
    const g = paper.at(at);
    g.fillStyle = INK;
    for (let i = 0; i < 12; i++) g.fill(moved(roundRect(-1.5, -27, 3, i % 3 ? 4 : 7, 1), 0, 0, 1, (i * Math.PI) / 6));
    return;
  }
  const hand =
    part === 'long' ? roundRect(-2.6, -25, 5.2, 30, 2.6) : moved(roundRect(-3.4, -17, 6.8, 22, 3.4), 0, 0, 1, 2);
  const g = paper.at(at);
  g.fillStyle = part === 'long' ? INK : '#f4513f';
  g.fill(hand);
  g.fill(circle(0, 0, 5));
}

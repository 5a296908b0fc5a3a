import { hollow, type Paper, roundRect, solid, TONES, type Tone } from '../../../../art/ui/index.ts';

/** The size of the score board, including its outline and its shadow. */
export const SCORE_PANEL = { w: 260, h: 110 };

/**
 * The score board. The game writes black numbers 50 units to the left and right of its middle. Their baseline is 27
 * units below the middle.
 */
export function scorePanel(paper: Paper, x: number, y: number): void {
  const { light, face, low, wall } = TONES.indigo;
  const [w, h] = [216, 84];
  solid(paper, roundRect(-w / 2, -h / 2, w, h, 24), {
    at: [x, y],
    fill: [light, face, low],
    wall,
    depth: 6,
    inkWidth: 4,
    edge: 8,
    high: 0.75,
  });
  for (const [side, tone] of [
    [-1, TONES.blue],
    [1, TONES.red],
  ] as const) {
    const [left, room] = [side * 50 - 46, 92];
    const tile = roundRect(left, -h / 2 + 11, room, h - 22, 14);
    hollow(paper, tile, { at: [x, y], fill: ['#fffaf0', '#f3dfb8'], shade: '#7a5420', deep: 4, lip: '#9aa0f4' });
    const g = paper.at([x, y]);
    g.save();
    g.clip(tile);
    g.fillStyle = tone.face;
    g.fillRect(left, -h / 2 + 11, room, 9);
    g.restore();
  }
}

export const SCORE_CUBE = { w: 30, h: 33 };
export const SCORE_ROD = { w: 30, h: 342 };

/** The rod on which the cubes of the score slide. */
export function scoreRod(paper: Paper, x: number, y: number): void {
  const g = paper.at([x, y]);
  const steel = g.createLinearGradient(9, 0, 21, 0);
  for (const [at, colour] of [
    [0, '#5d6a8c'],
    [0.3, '#ffffff'],
    [0.6, '#8794b4'],
    [1, '#4d587a'],
  ] as const)
    steel.addColorStop(at, colour);
  g.fillStyle = steel;
  g.fill(roundRect(10, 0, 10, SCORE_ROD.h, 4));
}

export function scoreCube(paper: Paper, x: number, y: number, tone: Tone): void {
  const { light, face, low, wall } = tone;
  solid(paper, roundRect(2, 2, SCORE_CUBE.w - 4, SCORE_CUBE.h - 9, 7), {
    at: [x, y],
    fill: [light, face, low],
    wall,
    depth: 4,
    inkWidth: 2,
    edge: 7,
    high: 0.85,
    shadow: 0.3,
  });
}

import { button, hollow, ICONS, type Paper, roundRect, solid, TONES, type Tone } from '../../../../art/ui/index.ts';

/** The score bar, 539 × 54, with its middle at x, y. Each half has room for a name and a number. */
export function scoreBar(paper: Paper, x: number, y: number): void {
  const { indigo } = TONES;
  solid(paper, roundRect(-262, -23, 524, 42, 18), {
    at: [x, y],
    fill: [indigo.light, indigo.face, indigo.low],
    wall: indigo.wall,
    depth: 4,
    inkWidth: 3.5,
    edge: 5,
    high: 0.8,
  });
  for (const [l, w] of [
    [-254, 246],
    [8, 246],
  ] as const)
    hollow(paper, roundRect(x + l, y - 16, w, 28, 11), {
      fill: ['#1d2150', '#2c3170'],
      shade: '#05061C',
      strength: 0.8,
      deep: 3,
      lip: '#9AA0F4',
    });
}

export const restartButton = (paper: Paper, x: number, y: number) =>
  button(paper, x, y - 4, { w: 112, h: 108 }, { tone: TONES.green, icon: ICONS.restart });

/** The bar that shows the time left in a turn, 37 high. It gets shorter towards x. */
export function timeBar(paper: Paper, x: number, y: number, length: number, side: Tone): void {
  const { light, face, low, wall } = side;
  solid(paper, roundRect(0, -14, length, 26, 9), {
    at: [x, y],
    fill: [light, face, low],
    wall,
    depth: 3,
    inkWidth: 3,
    edge: 5,
    high: 0.8,
  });
}

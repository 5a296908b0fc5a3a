import { pointingHand } from '../../../../art/figures/own-eyes/pointing-hand.ts';
import {
  cut,
  newPath,
  overlap,
  type Paper,
  polygon,
  roundRect,
  soften,
  solid,
  TONES,
} from '../../../../art/ui/index.ts';
import { type Drawn, file, sheet, single } from '../parts/files.ts';

/** Draws a mouse in three frames: at rest, with its button pressed, and pulled back with the button pressed. */
function mouse(paper: Paper, frame: number, w: number): void {
  const body = roundRect(-32, -46, 64, 92, 32);
  const at = [w / 2, 56] as const;
  solid(paper, body, {
    at: [...at],
    fill: ['#FFFFFF', '#EEF1FA', '#C6CEE4'],
    wall: '#7C88AE',
    depth: 5,
    inkWidth: 4,
    edge: 12,
    high: 0.6,
  });
  const left = overlap(body, roundRect(-40, -54, 37, 50, 4));
  const button = cut(left, roundRect(-3, -60, 6, 70, 0));
  const { light, face, low, wall } = TONES.amber;
  solid(paper, button, {
    at: [...at],
    fill: frame ? [light, face, low] : ['#FFFFFF', '#E2E7F4'],
    wall: frame ? wall : '#9AA5C4',
    inkWidth: 3,
    edge: 6,
    shadow: 0,
  });
  const g = paper.at([...at]);
  g.strokeStyle = '#1A1D42';
  g.lineWidth = 3;
  g.stroke(newPath('M-32 -3 L32 -3 M0 -46 L0 -3'));
  if (frame < 2) return;
  solid(
    paper,
    soften(
      polygon([
        [-2, -12],
        [-2, -24],
        [-24, 0],
        [-2, 24],
        [-2, 12],
        [14, 12],
        [14, -12],
      ]),
      2,
    ),
    { at: [26, 58], fill: ['#FFFFFF', '#FFF0CF'], inkWidth: 4, edge: 5 },
  );
}

export default [
  sheet('mouseSprite', 3, (paper, frame, { w }) => mouse(paper, frame, w)),
  file('hand', () => pointingHand(110, 160, { gloves: ['#fff6e6', '#2e9df2'] })),
  single('dottedLine', (paper, { w, h }) => {
    const g = paper.at([0, h / 2]);
    g.lineCap = 'round';
    for (const [width, colour] of [
      [11, 'rgba(20,24,70,.55)'],
      [6, '#FFFFFF'],
    ] as const) {
      g.lineWidth = width;
      g.strokeStyle = colour;
      g.setLineDash([0.1, 15]);
      g.stroke(newPath(`M${w - 8} 0 L34 0`));
      g.setLineDash([]);
      g.stroke(newPath('M24 -11 L10 0 L24 11'));
    }
  }),
] satisfies Drawn[];

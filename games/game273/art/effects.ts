import { rgba } from '../../../art/base/colour.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import {
  arc,
  confetti,
  drawn,
  ICONS,
  INK,
  newPath,
  type Paper,
  polyline,
  roundRect,
  solid,
  spark,
  stroke,
  union,
} from '../../../art/ui/index.ts';

// Pictures for short effects, and the hand that shows beginners what to do.

/** A torn blade of grass. */
const blade = (paper: Paper) => {
  const context = paper.at();
  const fill = context.createLinearGradient(0, 4, 0, 28);
  fill.addColorStop(0, '#C9F06A');
  fill.addColorStop(1, '#3F9A2E');
  context.fillStyle = fill;
  context.fill(newPath('M5 28 C2 18 6 7 16 2 C14 10 14 20 11 28 Z'));
};

/** Short strokes in a circle, which show that the ball was hit here. */
const smack = (paper: Paper) => {
  const context = paper.at([100, 100]);
  context.lineCap = 'round';
  for (let i = 0; i < 10; i++) {
    const [from, to] = i % 2 ? [70, 82] : [66, 92];
    const [x, y] = [Math.cos((i * Math.PI) / 5 + 0.2), Math.sin((i * Math.PI) / 5 + 0.2)];
    context.strokeStyle = '#FFFDF0';
    context.lineWidth = i % 2 ? 6 : 9;
    context.stroke(
      polyline([
        [x * from, y * from],
        [x * to, y * to],
      ]),
    );
  }
};

/** The light behind the ball that the shop presents. */
const glow = (paper: Paper) => {
  const context = paper.at();
  const fill = context.createRadialGradient(100, 100, 0, 100, 100, 100);
  for (const [at, alpha] of [
    [0, 0.75],
    [0.4, 0.38],
    [0.75, 0.08],
    [1, 0],
  ] as const)
    fill.addColorStop(at, rgba('#cfe6ff', alpha));
  context.fillStyle = fill;
  context.fillRect(0, 0, 200, 200);
};

const lock = (paper: Paper) =>
  solid(paper, ICONS.lock(), {
    at: [50, 49, 0.86],
    fill: ['#FFFFFF', '#DCE4F4'],
    wall: '#8490A6',
    depth: 6,
    inkWidth: 6,
    edge: 7,
  });

/** A white glove that points up. The tip of its finger is at 62, 18. */
const hand = (paper: Paper) => {
  const at = [72, 92, 1, -0.3] as [number, number, number, number];
  const look = { fill: ['#FFFFFF', '#F4F1FF', '#C9CCEC'], wall: '#8E93C4', depth: 5, inkWidth: 5, edge: 9 };
  solid(paper, roundRect(-26, 44, 56, 26, 9), {
    ...look,
    at,
    fill: ['#5CC8FF', '#2E9DF2', '#1F7BDC'],
    wall: '#123A7E',
  });
  const fingers = [4, 22, 40].map((x) => roundRect(x - 14, -20 + Math.abs(x - 4) * 0.22, 21, 50, 10));
  const thumb = stroke(
    polyline([
      [-22, 26],
      [-40, -2],
    ]),
    22,
  );
  solid(paper, union(roundRect(-31, -76, 24, 104, 12), roundRect(-32, -8, 78, 58, 20), thumb, ...fingers), {
    ...look,
    at,
  });
  const context = paper.at(at);
  context.strokeStyle = INK;
  context.lineCap = 'round';
  context.lineWidth = 3.6;
  for (const x of [11, 29])
    context.stroke(
      polyline([
        [x - 2, -4],
        [x - 2, 16],
      ]),
    );
  context.stroke(arc(-9, 20, 12, 200, 280));
};

const PAPERS = ['#F5161C', '#FFDC2E', '#1F6BFF', '#18A35C', '#FF7A14', '#FF4FA0'];

export default [
  atlas({
    file: 'images/effects.webp',
    trim: false,
    quality: 88,
    frames: {
      blade: drawn(20, 30, blade),
      smack: drawn(200, 200, smack),
      spark: drawn(48, 48, (paper) => spark(paper, [24, 24, 0.46])),
      glow: drawn(200, 200, glow),
      lock: drawn(100, 100, lock),
      hand: drawn(150, 190, hand),
      ...Object.fromEntries(
        PAPERS.map((colour, i) => [
          `confetti/0${i}`,
          drawn(26, 26, (paper) => confetti(paper, [13, 13, 1.35], colour, i % 3 === 2)),
        ]),
      ),
    },
  }),
] satisfies Recipe[];

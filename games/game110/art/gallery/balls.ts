import { chance } from '../../../../art/base/chance.ts';
import { rgba } from '../../../../art/base/colour.ts';
import {
  circle,
  cut,
  ellipse,
  moved,
  overlap,
  type Paper,
  type Path,
  polygon,
  roundRect,
  soften,
  solid,
  starShape,
  together,
  union,
} from '../../../../art/ui/index.ts';
import { ball, bowling } from '../../../../art/world/index.ts';
import { centred, DENSITY, type Frames } from './frame.ts';

/** Diameter of the ball on the bench, in units. */
const SIZE = 300;
const R = SIZE / 2;

const COATS = [
  { base: '#1546c8', cloud: '#1f8ef0', vein: '#9be8ff' },
  { base: '#b0122e', cloud: '#ec3b3b', vein: '#ffb35c' },
  { base: '#0d6e46', cloud: '#1fae5e', vein: '#d2ff7a' },
  { base: '#5b1aa8', cloud: '#a23bea', vein: '#ffa6f2' },
];

/** The ball's finger holes: x and y from the middle of the ball, and the radius. */
const HOLES = [
  [-71, -26, 16],
  [-23, -25, 16],
  [-50, 26, 18],
] as const;

/** Draws something on the surface of the ball, with the same light and shadow as the ball. */
function onBall(paper: Paper, shape: Path, fill: readonly string[], edge = 3): void {
  const holes = HOLES.map(([x, y, r]) => circle(x, y, r));
  solid(paper, cut(overlap(shape, circle(0, 0, R - 4)), ...holes), {
    at: [R, R],
    fill,
    inkWidth: 0,
    edge,
    high: 0.4,
    shadow: 0,
    after: (context) => {
      const shade = context.createRadialGradient(-50, -60, 40, -10, -14, R);
      shade.addColorStop(0, 'rgba(255,255,255,0.28)');
      shade.addColorStop(0.45, 'rgba(255,255,255,0)');
      shade.addColorStop(1, 'rgba(16,12,58,0.62)');
      context.fillStyle = shade;
      context.fillRect(-R, -R, SIZE, SIZE);
    },
  });
}

const onCorner = (paint: (paper: Paper) => void) => centred(SIZE, SIZE, paint);

/** A pattern for the ball: a band, a large star and two smaller ones. */
const design = onCorner((paper) => {
  const band = cut(ellipse(0, 210, 260, 230), ellipse(0, 268, 270, 230));
  onBall(paper, band, ['#FFF6D0', '#FFD23C', '#F7941D']);
  onBall(paper, moved(starShape(56, 30, 6), 4, -64, 1, -0.15), ['#FFFDE8', '#FFE066', '#FFB422'], 8);
  for (const [x, y, k] of [
    [-86, -26, 0.5],
    [84, -30, 0.44],
  ] as const)
    onBall(paper, moved(starShape(56, 30, 6), x, y, k, 0.2), ['#FFFDE8', '#FFE066', '#FFB422'], 5);
});

const foam = onCorner((paper) => {
  const next = chance('foam');
  const bubbles = Array.from({ length: 120 }, () => {
    const [angle, out] = [next.range(0, 6.3), Math.sqrt(next()) * (R - 30)];
    return circle(Math.cos(angle) * out, Math.sin(angle) * out, next.range(17, 30));
  });
  const context = paper.at([R, R]);
  context.fillStyle = '#E8F6FF';
  context.fill(circle(0, 0, R - 14));
  for (const bubble of bubbles)
    solid(paper, bubble, {
      at: [R, R],
      fill: ['#FFFFFF', '#E3F4FF', '#B8DEFA'],
      inkWidth: 0,
      edge: 16,
      high: 0.5,
      shadow: 0.18,
    });
});

/** Dirt that is stuck to the ball. */
const DIRT: Record<string, (paper: Paper, at: [number, number]) => void> = {
  gum: (paper, at) =>
    solid(paper, soften(union(ellipse(-6, 0, 26, 18), ellipse(16, 8, 18, 14), circle(2, -10, 13)), 5), {
      at,
      fill: ['#FFC2E4', '#FF7AC0', '#D84A98'],
      inkWidth: 3.4,
      edge: 13,
    }),
  crisp: (paper, at) =>
    solid(paper, soften(union(ellipse(0, 0, 31, 21, 0.4), ellipse(10, -8, 19, 15)), 3), {
      at,
      fill: ['#FFE98A', '#FFC93A', '#DE8E1E'],
      inkWidth: 3.4,
      edge: 9,
      paint: (context) => {
        context.fillStyle = rgba('#A85A10', 0.45);
        for (const [x, y] of [
          [-14, -4],
          [2, 7],
          [12, -6],
          [-4, -11],
          [17, 5],
        ])
          context.fill(circle(x!, y!, 2.2));
      },
    }),
  plaster: (paper, at) => {
    const place: [number, number, number, number] = [...at, 1, -0.5];
    solid(paper, roundRect(-34, -12, 68, 24, 12), { at: place, fill: ['#FFE2C0', '#EDB98A'], inkWidth: 3.4, edge: 6 });
    solid(paper, roundRect(-11, -11, 22, 22, 4), {
      at: place,
      fill: ['#FFF4E4', '#F6D7B4'],
      inkWidth: 0,
      edge: 3,
      shadow: 0,
    });
  },
  ticket: (paper, at) => {
    const place: [number, number, number, number] = [...at, 1, 0.3];
    const shape = cut(roundRect(-32, -18, 64, 36, 4), together([circle(-32, 0, 7), circle(32, 0, 7)]));
    solid(paper, shape, { at: place, fill: ['#9BE3FF', '#4FB2F0'], inkWidth: 3.4, edge: 4 });
    solid(paper, starShape(10, 5, 1), { at: place, fill: '#FFFFFF', inkWidth: 0, edge: 2, shadow: 0 });
  },
};

export const BALLS: Frames = {
  ...Object.fromEntries(
    COATS.map((coat, i) => [
      `ball${i + 1}`,
      {
        w: SIZE * DENSITY,
        h: SIZE * DENSITY,
        draw: () => ball(bowling(coat), SIZE * DENSITY, { floor: '#b87539' }),
        tolerance: 8,
      },
    ]),
  ),
  design: { ...design, tolerance: 0 },
  foam: { ...foam, tolerance: 0 },
  ...Object.fromEntries(
    Object.entries(DIRT).map(([name, draw]) => [name, centred(84, 64, (paper, at) => draw(paper, [at()[0], at()[1]]))]),
  ),
  ballStand: centred(260, 104, (paper, at) => {
    solid(paper, cut(ellipse(0, 0, 116, 32), ellipse(0, -12, 92, 22)), {
      at: at(0, 0),
      fill: ['#FFE27A', '#F7A41D', '#B85F14'],
      depth: 12,
      inkWidth: 4,
      edge: 10,
    });
  }),
  /** Shadow below an object on the bench. */
  shadow: centred(320, 70, (paper, at) => {
    const context = paper.at(at());
    context.filter = `blur(${8 * paper.k}px)`;
    context.fillStyle = rgba('#1A0B2A', 0.5);
    context.fill(ellipse(0, 0, 130, 18));
  }),
  /** The spot of paint that a finger leaves. The colour of this picture doesn't matter. */
  dab: centred(92, 92, (paper, at) => {
    const context = paper.at(at());
    context.fillStyle = '#FFFFFF';
    context.fill(circle(0, 0, 45));
  }),
  sweep: centred(330, 26, (paper) => {
    const context = paper.at();
    context.fillStyle = '#FFFFFF';
    context.fillRect(0, 0, 330, 26);
  }),
  puff: centred(80, 60, (paper, at) => {
    const context = paper.at(at());
    context.lineCap = 'round';
    context.strokeStyle = rgba('#FFFFFF', 0.85);
    context.lineWidth = 6;
    for (const [y, length] of [
      [-18, 50],
      [0, 66],
      [18, 44],
    ] as const) {
      context.beginPath();
      context.moveTo(32, y);
      context.bezierCurveTo(32 - length * 0.3, y - 9, 32 - length * 0.6, y + 9, 32 - length, y);
      context.stroke();
    }
  }),
  /** The picture has no sharp edges, so it is drawn at half its size and enlarged on the screen. */
  beam: centred(260, 230, (paper, at) => {
    const context = paper.at(at(0, 0, 0.5));
    const light = context.createLinearGradient(0, -230, 0, 230);
    light.addColorStop(0, rgba('#FFF6C8', 0.85));
    light.addColorStop(1, rgba('#FFF6C8', 0));
    context.filter = `blur(${6 * paper.k}px)`;
    context.fillStyle = light;
    context.fill(
      polygon([
        [-46, -230],
        [46, -230],
        [230, 224],
        [-230, 224],
      ]),
    );
  }),
};

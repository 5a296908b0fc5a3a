// Draws a sample of everything into `.cache/world.png`: npx tsx art/world/sheet.ts [part of a name …]
import { mkdirSync, writeFileSync } from 'node:fs';
import { type Canvas, newCanvas } from '../base/canvas.ts';
import { useFonts } from '../base/fonts.ts';
import {
  airHockey,
  airPuck,
  arena,
  ball,
  ballPart,
  billiard,
  buildModel,
  chain,
  checker,
  dieShowing,
  drawBallShadow,
  hall,
  icePuck,
  mallet,
  motorbike,
  move,
  type Part,
  rolled,
  shadowGround,
  size,
  sportsCar,
  stadium,
  target,
  tree,
  trophy,
  turnY,
  view,
} from './index.ts';

const BALLS = [
  'football',
  'basketball',
  'tennis',
  'tableTennis',
  'baseball',
  'volleyball',
  'beachBall',
  'golf',
  'bowling',
  billiard(3),
  billiard(11),
  billiard(8),
] as const;

function balls(): Canvas {
  const [canvas, g] = newCanvas(1280, 150);
  g.fillStyle = '#80b95a';
  g.fillRect(0, 0, 1280, 150);
  BALLS.forEach((kind, i) => {
    const x = i * 106 + 52;
    drawBallShadow(g, x, 88, 86);
    g.drawImage(ball(kind, 86, { floor: '#7db95a' }), x - 43, 5);
    for (let step = 0; step < 3; step++) {
      drawBallShadow(g, x - 32 + step * 32, 136, 30);
      g.drawImage(ball(kind, 30, { floor: '#7db95a', rotation: rolled(step * 0.6, 0.8) }), x - 47 + step * 32, 110);
    }
  });
  return canvas;
}

/** Eight views of one thing, at one scale. */
function round(draw: (turn: number) => Canvas): Canvas {
  const [canvas, g] = newCanvas(480, 200);
  for (let i = 0; i < 8; i++) g.drawImage(draw((i * Math.PI) / 4), (i % 4) * 120, Math.floor(i / 4) * 100);
  return canvas;
}

const pieces: Part[] = [
  dieShowing(5, 0.3, chain(move(-0.5, 0.15, 0.1), turnY(0.4))),
  dieShowing(1, 0.3, chain(move(-0.1, 0.15, -0.1), turnY(-0.4))),
  { ...checker(0.2, 0.1), at: move(0.4, 0, 0) },
  { ...icePuck(), at: chain(move(1, 0, 0), size(0.8)) },
  { ...mallet(), at: chain(move(1.7, 0, 0), size(2.5)) },
  { ...airPuck(), at: chain(move(2.2, 0, 0), size(2.5)) },
  ballPart('football', 0.25, [2.8, 0.25, 0]),
];

const SAMPLES: Record<string, () => Canvas> = {
  balls,
  'stadium day': () => stadium(436, 250, { eye: [12, 6.6, 26], at: [-2.2, 4.6, 0] }).canvas,
  'stadium night': () => stadium(300, 250, { night: true, eye: [0, 3.9, 24], at: [0, 6.3, 0], fov: 54 }).canvas,
  hall: () => hall(436, 250, { bat: true }).canvas,
  arena: () => arena(366, 250).canvas,
  'air hockey': () => airHockey(300, 408).canvas,
  car: () => sportsCar(372, 160),
  'car round': () => round((turn) => sportsCar(120, 100, { turn, above: 0.48, steady: true })),
  motorbike: () => motorbike(372, 260),
  'motorbike round': () => round((turn) => motorbike(120, 100, { turn, above: 0.42, steady: true })),
  'trophy gold': () => trophy(130, 160),
  'trophy silver': () => trophy(130, 160, { metal: 'silver' }),
  'trophy bronze': () => trophy(130, 160, { metal: 'bronze' }),
  target: () => target(170, 180),
  ...Object.fromEntries(
    (['round', 'autumn', 'bush', 'pine', 'poplar', 'palm'] as const).map((kind) => [
      `tree ${kind}`,
      () => tree(150, 180, { kind }),
    ]),
  ),
  pieces: () => view(buildModel([...pieces, shadowGround(6)]), 500, 120, { above: 0.5 }),
};

const WIDTH = 1300;
const GAP = 10;
const asked = process.argv.slice(2);
const drawn = Object.entries(SAMPLES)
  .filter(([name]) => !asked.length || asked.some((part) => name.includes(part)))
  .map(([name, draw]) => {
    const start = performance.now();
    const canvas = draw();
    return { canvas, label: `${name} ${Math.round(performance.now() - start)} ms` };
  });
let x = GAP;
let y = GAP;
let row = 0;
const places = drawn.map(({ canvas }) => {
  if (x + canvas.width > WIDTH) {
    x = GAP;
    y += row + GAP + 14;
    row = 0;
  }
  const place = { x, y };
  x += canvas.width + GAP;
  row = Math.max(row, canvas.height);
  return place;
});
useFonts();
const [sheet, g] = newCanvas(WIDTH, y + row + 24);
g.fillStyle = '#c3d1e2';
g.fillRect(0, 0, sheet.width, sheet.height);
g.font = '12px "Baloo 2"';
drawn.forEach(({ canvas, label }, i) => {
  const place = places[i]!;
  g.drawImage(canvas, place.x, place.y);
  g.fillStyle = '#25345a';
  g.fillText(label, place.x, place.y + canvas.height + 12);
});
mkdirSync('.cache', { recursive: true });
writeFileSync('.cache/world.png', sheet.toBuffer('image/png'));

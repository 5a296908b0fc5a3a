import { type Canvas, newCanvas } from '../../base/canvas.ts';
import {
  arena,
  ball,
  baseball,
  basketball,
  broadleaf,
  bush,
  chain,
  drawBallShadow,
  football,
  hall,
  move,
  type Part,
  pine,
  placed,
  poplar,
  rolled,
  stadium,
  turnY,
} from '../../world/index.ts';
import { behindPlate } from '../../world/places/ballpark.ts';
import { autumn, lake, meadow } from '../../world/places/country/lands.ts';
import { laneTree } from '../../world/places/country/lane-tree.ts';
import { lawn } from '../../world/places/country/lawn.ts';
import { countryMap } from '../../world/places/country/map.ts';
import { openGround, rise } from '../../world/places/country/open-ground.ts';
import { panorama } from '../../world/places/country/panorama.ts';
import { moonNight } from '../../world/places/moon-night.ts';
import type { Place } from '../../world/places/place.ts';
import { sideBasket, sideCourt } from '../../world/places/side-court.ts';
import { targetFace } from '../../world/props/archery/face.ts';
import { targetStand } from '../../world/props/archery/stand.ts';
import { clayTarget } from '../../world/props/skeet/clay-target.ts';
import { trapHouse } from '../../world/props/skeet/trap-house.ts';

// Places in the size of a phone held sideways, with the balls and targets that must be easy to see there.

const W = 780;
const H = 360;

/** Puts a ball of radius r (metres) into a place, with its shadow on the ground. */
function withBall(
  { canvas, camera }: Place,
  picture: (size: number) => Canvas,
  at: readonly [number, number, number],
  r: number,
): Canvas {
  const g = canvas.getContext('2d');
  const seen = camera.project(...at);
  const ground = camera.project(at[0], 0, at[2]);
  const size = Math.round(2 * r * seen.scale);
  drawBallShadow(g, ground.x, ground.y, size, { height: at[1], flat: 0.3 });
  g.drawImage(picture(size), seen.x - size / 2, seen.y - size / 2);
  return canvas;
}

export const penalty = (): Canvas =>
  withBall(
    stadium(W, H, { eye: [0, 3.4, 21], at: [0, 2.2, 0], fov: 36 }),
    (size) => ball(football(), size, { floor: '#5f9d45' }),
    [0, 0.26, 11],
    0.26,
  );

export const nightMatch = (): Canvas =>
  withBall(
    stadium(W, H, { night: true, eye: [3, 3, 20], at: [0, 4.6, 0], fov: 44 }),
    (size) => ball(football(), size, { rotation: rolled(1, 1) }),
    [-2.6, 2, 6],
    0.26,
  );

export const tableTennisHall = (): Canvas => hall(W, H, { bat: true }).canvas;

export const basketballArena = (): Canvas =>
  withBall(arena(W, H), (size) => ball(basketball(), size), [-1.3, 3.5, 2.4], 0.2);

const HOUSES = -35;
const house = (height: number, inward: 1 | -1, x: number, turn: number): Part[] =>
  placed(trapHouse(height, inward), chain(move(x, rise(x, HOUSES), HOUSES), turnY(turn)));

export function skeetRange(): Canvas {
  const { canvas } = openGround(W, H, meadow, {
    horizon: 0.62,
    fov: 36,
    things: [...house(4.4, 1, -7.4, -0.55), ...house(2.5, -1, 20.4, 0.2)],
    path: (x, z) => (z < HOUSES ? 9 : Math.abs(Math.hypot(x - 6.5, (z + 32) * 1.3) - 13.6) - 0.62),
    trees: [
      { kind: broadleaf, x: 28.5, z: -42, height: 9.5, seed: 2 },
      { kind: poplar, x: -24, z: -47, height: 12 },
      { kind: poplar, x: -27, z: -51, height: 13 },
      { kind: bush, x: 23.3, z: -34.6, height: 1.5 },
      { kind: bush, x: 25, z: -36, height: 2 },
    ],
  });
  canvas.getContext('2d').drawImage(clayTarget(50, 28), 520, 70);
  return canvas;
}

export function archeryRange(): Canvas {
  const [canvas, g] = newCanvas(W, H);
  const [x, y] = [W / 2, H / 2];
  const k = 0.6;
  const centred = (picture: Canvas, top: number, size = k) =>
    g.drawImage(picture, x - (picture.width / 2) * size, top, picture.width * size, picture.height * size);
  centred(panorama(1400, 620, lake), y - 620 * k);
  centred(lawn(2560, 620, lake), y);
  const trees = [1, 2, 3].map((seed) => laneTree(250, 380, pine, seed, lake));
  for (let j = 0; j < 9; j++)
    for (const side of [1, -1]) {
      const size = ((j + 2) ** 3 / 900 + 0.25) * k;
      const tree = trees[(j * 2 + (side > 0 ? 1 : 0)) % 3]!;
      const left = x - (tree.width * size) / 2 - side * (50 * j * size + 150 * k);
      g.drawImage(tree, left, y - tree.height * size + (12 * j + 15) * size + 6, tree.width * size, tree.height * size);
    }
  const top = y - 2;
  const near = 0.9;
  centred(targetStand(169, 121, 75), top, near);
  centred(targetFace(150, 5), top - 75 * near, near);
  return canvas;
}

export function ballpark(): Canvas {
  const view = { plate: { x: 395, y: 724 }, metre: 168, hill: 226, horizon: 16 };
  const { canvas } = behindPlate(view, { area: { x: -320, y: -60, w: 1430, h: 660 }, density: W / 1430 });
  canvas.getContext('2d').drawImage(ball(baseball(), 26), 430, 190);
  return canvas;
}

/** The map of a journey through three countries. */
export const journey = (): Canvas =>
  countryMap(W, H, {
    stops: [
      [60, 280],
      [170, 200],
      [60, 110],
      [220, 90],
      [330, 190],
      [300, 300],
      [440, 290],
      [470, 130],
      [590, 90],
      [570, 240],
      [690, 290],
      [720, 130],
    ],
    lands: [meadow, lake, autumn],
    peaks: [26, 90, 42],
    cones: [[330, 70, 50, 62]],
  });

/**
 * A basketball court from the side, on a canvas of 800 × 450 units. The ball is drawn between the back and front parts
 * of the baskets.
 */
export function moonlitCourt(): Canvas {
  const view = { left: 0, top: 0, w: 800, h: 450, fine: W / 800 };
  const [canvas, g] = newCanvas(W, Math.round(450 * view.fine));
  moonNight(g, W, canvas.height, canvas.height * 0.68);
  g.drawImage(sideCourt(view), 0, 0);
  const baskets = ([-1, 1] as const).map((side) => sideBasket(view, side));
  for (const { back } of baskets) g.drawImage(back, 0, 0);
  g.drawImage(ball(basketball(), 34, { rotation: rolled(2, 1) }), 86, 150);
  for (const { front } of baskets) g.drawImage(front, 0, 0);
  return canvas;
}

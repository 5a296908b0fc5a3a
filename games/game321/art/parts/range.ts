import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { broadleaf, bush, chain, move, pine, placed, poplar, turnY } from '../../../../art/world/index.ts';
import {
  around,
  blendOut,
  type Frame,
  onCanvas,
  type Surroundings,
  widerFov,
} from '../../../../art/world/places/around.ts';
import * as LANDS from '../../../../art/world/places/country/lands.ts';
import { openGround, type Planted, rise } from '../../../../art/world/places/country/open-ground.ts';
import { trapHouse } from '../../../../art/world/props/skeet/trap-house.ts';

export const CANVAS = { w: 1280, h: 768 };
const HORIZON = 0.62;
const FOV = 40;
/** Colour of the sky above the canvas. */
const SKY = '60,148,240';
const HOUSES = { z: -35, left: -3.4, right: 17.4 };

const TREES: Planted[] = [
  { kind: broadleaf, x: 24.5, z: -42, height: 9.5, seed: 2 },
  { kind: broadleaf, x: 30, z: -54, height: 9, seed: 1 },
  { kind: poplar, x: -20, z: -47, height: 12 },
  { kind: poplar, x: -23, z: -51, height: 13 },
  { kind: broadleaf, x: -9.5, z: -62, height: 8, seed: 3 },
  { kind: bush, x: 20.3, z: -34.6, height: 1.5 },
  { kind: bush, x: 22, z: -36, height: 2 },
  { kind: bush, x: -6.2, z: -35, height: 1.4 },
  { kind: pine, x: 8, z: -74, height: 11 },
];

const house = (height: number, inward: 1 | -1, x: number, turn: number) =>
  placed(trapHouse(height, inward), chain(move(x, rise(x, HOUSES.z), HOUSES.z), turnY(turn)));

/** The shooting range, with a high trap house on the left and a low one on the right. */
function land({ beyondX, beyondY, k }: Frame): Canvas {
  const [w, h] = [CANVAS.w + 2 * beyondX, CANVAS.h + 2 * beyondY];
  return openGround(Math.round(w * k), Math.round(h * k), LANDS.meadow, {
    horizon: (CANVAS.h * HORIZON + beyondY) / h,
    fov: widerFov(FOV, h / CANVAS.h),
    trees: TREES,
    things: [...house(4.4, 1, HOUSES.left, -0.55), ...house(2.5, -1, HOUSES.right, 0.2)],
  }).canvas;
}

/** Tablets show a little more above and below the canvas, and wide windows show more beside it. */
const RANGE = { ...CANVAS, beyondX: 240, beyondY: 110, draw: land };
const rangeAround = (): Canvas => around(RANGE);

/** Additional units above and below the canvas for upright windows. Sky and meadow continue there. */
const MORE = 790;
export const WIDE_RANGE: Surroundings = {
  ...RANGE,
  beyondY: RANGE.beyondY + MORE,
  draw(frame) {
    const near = land({ ...frame, beyondY: RANGE.beyondY });
    const { width: w, height: h } = near;
    const top = Math.round(MORE * frame.k);
    const [canvas, g] = newCanvas(w, h + 2 * top);
    g.drawImage(near, 0, top);
    // The meadow continues in pieces. Each piece is the mirror image of the one above it.
    const piece = Math.round(h * 0.24);
    for (let y = top + h, flip = -1; y < canvas.height; y += piece, flip = -flip) {
      g.setTransform(1, 0, 0, flip, 0, flip < 0 ? y + piece : y);
      g.drawImage(near, 0, h - piece, w, piece, 0, 0, w, piece);
    }
    g.resetTransform();
    const sky = g.createLinearGradient(0, 0, 0, top + RANGE.beyondY * frame.k);
    const blue = (alpha: number) => `rgba(${SKY},${alpha})`;
    sky.addColorStop(0, blue(1));
    sky.addColorStop(top / (top + RANGE.beyondY * frame.k), blue(1));
    sky.addColorStop(1, blue(0));
    g.fillStyle = sky;
    g.fillRect(0, 0, w, top + RANGE.beyondY * frame.k);
    return canvas;
  },
};

const EDGES = { sides: 8, ends: 40 };
export const range = (): Canvas => blendOut(onCanvas(RANGE), rangeAround(), EDGES);
/** Blends the edges of a picture of the range into the picture around the canvas. */
export const passOut = (canvas: Canvas): Canvas => blendOut(canvas, rangeAround(), EDGES);

import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { TAU } from '../../../art/base/maths.ts';
import { dropPictures, MONSTERS } from '../../../art/figures/jointed/monsters/index.ts';
import { sizeOf } from '../../../art/figures/jointed/piece.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import { circle, INK, newPath, Paper, solid, spark } from '../../../art/ui/index.ts';
import { hitFlash } from '../../../art/world/effects/hit-flash.ts';
import { dust, fire, puffFrames } from '../../../art/world/effects/puff.ts';
import { ball, ballShadow, football, rolled } from '../../../art/world/index.ts';
import { carPictures, drawCar } from '../../../art/world/vehicles/side/car.ts';
import { pipo } from '../../../art/world/vehicles/side/cars/pipo.ts';
import { RIMS } from '../../../art/world/vehicles/side/rims.ts';
import { FINE, MONSTER } from '../scale.ts';
import { comet } from './parts/comet.ts';
import { SLIME, swollenSlime } from './parts/slime.ts';

const pixels = (units: number) => Math.round(units * FINE);
const film = (name: string, frames: readonly Draw[], w: number, h = w): [string, AtlasFrame][] =>
  frames.map((draw, i) => [`${name}/${String(i).padStart(2, '0')}`, { w, h, draw }]);

const BALL = pixels(36);
const TURNS = 12;
const rolling = Array.from(
  { length: TURNS },
  (_, i) => () => ball(football(), BALL, { rotation: rolled((i / TURNS) * TAU, Math.PI) }),
);

/** A small car with a burning bomb on its roof. Its wheels turn from picture to picture. */
const [CAR_W, CAR_H] = [pixels(100), pixels(74)];
const car = (turn: number) => (): Canvas => {
  const [canvas, context] = newCanvas(CAR_W, CAR_H);
  const look = { paint: pipo.paints[0]!, rims: RIMS[0]! };
  const k = (CAR_W * 0.9) / 346;
  drawCar(context, pipo, carPictures(pipo, look, k), { x: CAR_W / 2, y: CAR_H * 0.94, scale: k, k, wheelTurn: turn });
  const paper = new Paper(FINE, CAR_W, CAR_H);
  bomb(paper, 40, 28);
  context.drawImage(paper.canvas, 0, 0);
  return canvas;
};

function bomb(paper: Paper, x: number, y: number): void {
  const context = paper.at([x, y]);
  context.strokeStyle = INK;
  context.lineWidth = 5;
  context.stroke(newPath('M8 -9 C12 -16 18 -14 20 -11'));
  context.strokeStyle = '#E9CF9B';
  context.lineWidth = 2.4;
  context.stroke(newPath('M8 -9 C12 -16 18 -14 20 -11'));
  solid(paper, circle(0, 0, 14), {
    at: [x, y],
    fill: ['#5a6088', '#2a2e52', '#171a38'],
    inkWidth: 2,
    edge: 9,
    shadow: 0,
  });
  spark(paper, [x + 21, y - 11, 0.2], ['#FFF6B0', '#FF9A1F']);
}

/** A soft shadow on the ground, 100 × 34 units. */
const shadow = () => {
  const [w, h] = [pixels(100), pixels(34)];
  const [canvas, context] = newCanvas(w, h);
  context.translate(w / 2, h / 2);
  context.scale(1, h / w);
  const fade = context.createRadialGradient(0, 0, 0, 0, 0, w / 2);
  fade.addColorStop(0, 'rgba(8,14,46,.55)');
  fade.addColorStop(0.55, 'rgba(8,14,46,.38)');
  fade.addColorStop(1, 'rgba(8,14,46,0)');
  context.fillStyle = fade;
  context.fillRect(-w / 2, -w / 2, w, w);
  return canvas;
};

const drop = (kind: number) => () => {
  const [w, h] = [DROP.w, DROP.h];
  const [canvas, context] = newCanvas(w, h);
  const [large] = dropPictures(MONSTERS[kind]!, MONSTER * FINE * 0.8);
  context.drawImage(large!, (w - large!.width) / 2, (h - large!.height) / 2);
  return canvas;
};
const DROP = { w: 56, h: 42 };

const slime = sizeOf(SLIME, MONSTER * FINE);
const FIRE = pixels(150);
const DUST = pixels(70);

export default [
  atlas({
    file: 'images/things.webp',
    quality: 84,
    frames: Object.fromEntries([
      ...film('ball', rolling, BALL),
      ...film(
        'car_base',
        [0, 1, 2, 3].map((i) => car((i / 4) * (TAU / 5))),
        CAR_W,
        CAR_H,
      ),
      ...film(
        'drop',
        MONSTERS.map((_, kind) => drop(kind)),
        DROP.w,
        DROP.h,
      ),
      ...film('explosion', puffFrames(fire, FIRE, FIRE, 9), FIRE),
      ...film('dust', puffFrames(dust, DUST, DUST, 7), DUST),
      ['slime', { ...slime, draw: () => swollenSlime(MONSTER * FINE) }],
      ['comet', { w: pixels(64), h: pixels(170), draw: () => comet(pixels(64), pixels(170)) }],
      ['hit', { w: pixels(100), h: pixels(100), draw: () => hitFlash(pixels(100)) }],
      ['shadow', { w: pixels(100), h: pixels(34), draw: shadow }],
      ['ballshadow', { w: pixels(44), h: pixels(20), draw: () => ballShadow(pixels(44), pixels(20)) }],
    ]),
  }),
] satisfies Recipe[];

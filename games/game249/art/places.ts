import type { Canvas } from '../../../art/base/canvas.ts';
import { newCanvas } from '../../../art/base/canvas.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { around, aroundSize, type Frame } from '../../../art/world/places/around.ts';
import { AROUND, PLACE, type PlaceName } from '../view/fine-pictures.ts';
import { ground, STAGE } from './parts/stage.ts';
import { menuGround, titleGround, titlePlace } from './parts/title-place.ts';

const SHARP: Frame = { ...PLACE, beyondY: 0 };
const WIDTH = Math.round((STAGE.w + 2 * PLACE.beyondX) * PLACE.k);
const HEIGHT = Math.round(STAGE.h * PLACE.k);
/**
 * Units over which the edges of the sharp picture fade into its surroundings: at the sides, and at the top and bottom.
 */
const FADE = { sides: 130, ends: 26 };

/** Fades out the edges of a picture, so that the surroundings behind it show through. */
function faded(canvas: Canvas): Canvas {
  const { width: w, height: h } = canvas;
  const [out, g] = newCanvas(w, h);
  g.drawImage(canvas, 0, 0);
  g.globalCompositeOperation = 'destination-in';
  const mask = (gradient: CanvasGradient, part: number) => {
    for (const [at, alpha] of [
      [0, 0],
      [part, 1],
      [1 - part, 1],
      [1, 0],
    ] as const)
      gradient.addColorStop(at, `rgba(0,0,0,${alpha})`);
    g.fillStyle = gradient;
    g.fillRect(0, 0, w, h);
  };
  mask(g.createLinearGradient(0, 0, w, 0), (FADE.sides * PLACE.k) / w);
  mask(g.createLinearGradient(0, 0, 0, h), (FADE.ends * PLACE.k) / h);
  return out;
}

/**
 * A place in two pictures: the sharp part that phones show, and the blurred surroundings for windows of other shapes.
 */
function place(name: PlaceName, sharp: (frame: Frame) => Canvas, blurred = sharp): Recipe[] {
  const plan = { ...STAGE, ...AROUND, draw: blurred };
  return [
    picture(`img/${name}.webp`, WIDTH, HEIGHT, () => faded(sharp(SHARP)), { quality: 80 }),
    picture(`img/${name}-around.jpg`, ...aroundSize(plan), () => around(plan), { quality: 70 }),
  ];
}

export default [
  ...place('title', titlePlace, titleGround),
  ...place('menu', menuGround),
  ...place('day', (frame) => ground(frame, false)),
  ...place('night', (frame) => ground(frame, true)),
] satisfies Recipe[];

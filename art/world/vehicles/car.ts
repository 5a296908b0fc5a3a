import type { Canvas } from '../../base/canvas.ts';
import { linear } from '../../base/colour.ts';
import { COAT } from '../light.ts';
import { oval } from '../mesh/distance.ts';
import { meshOf } from '../mesh/skin.ts';
import { box, lathe, tube } from '../mesh/solids.ts';
import { chain, move, still, turnY, turnZ } from '../renderer/matrix.ts';
import { buildModel, type Model, type Part, placed } from '../renderer/model.ts';
import { shadowGround, type ViewOptions, view } from '../renderer/view.ts';
import type { Material } from '../surface.ts';
import { carBody, FRONT, REAR } from './car-body.ts';
import { CHROME, DARK } from './finish.ts';
import { wheel } from './wheel.ts';

export interface CarLook {
  colour?: string;
  stripe?: string | false;
  wing?: boolean;
}

/** Size of the body's triangles, in metres. */
const STEP = 0.032;
const mirrorForm = (x: number, y: number, z: number) => oval(x, y, z, 0.1, 0.06, 0.09);

/** What stands on each side: wheels, mirror, exhaust, the wing's posts. */
function sideParts(side: number, colour: Material, wing: boolean): Part[] {
  const facing = side < 0 ? turnY(Math.PI) : still;
  const parts: Part[] = [
    ...placed(wheel(FRONT.r, 0.27), chain(move(FRONT.x, FRONT.r, side * 0.815), facing)),
    ...placed(wheel(REAR.r, 0.32), chain(move(REAR.x, REAR.r, side * 0.825), facing)),
    {
      mesh: meshOf(mirrorForm, [-0.15, -0.1, -0.15], [0.15, 0.1, 0.15], 0.02),
      material: colour,
      at: move(0.58, 0.97, side * 0.92),
    },
    {
      mesh: tube(
        [
          [0.58, 0.94, side * 0.72],
          [0.58, 0.95, side * 0.88],
        ],
        0.018,
        6,
      ),
      material: DARK,
    },
    {
      mesh: lathe(
        [
          [0.045, -0.06],
          [0.07, -0.06, 0.01],
          [0.07, 0.06, 0.01],
          [0.045, 0.06, 0.01],
          [0.04, -0.03],
          [0.001, -0.03],
        ],
        20,
        2,
      ),
      material: { ...CHROME, twoSided: true },
      at: chain(move(-1.8, 0.33, side * 0.22), turnZ(Math.PI / 2)),
    },
  ];
  if (wing)
    parts.push(
      { mesh: box(0.2, 0.2, 0.04, 0.015, 2), material: DARK, at: chain(move(-1.58, 1, side * 0.52), turnZ(0.3)) },
      { mesh: box(0.36, 0.13, 0.035, 0.015, 2), material: DARK, at: move(-1.66, 1.13, side * 0.88) },
    );
  return parts;
}

export function sportsCarParts({ colour = '#f5161c', stripe = '#ffffff', wing = true }: CarLook = {}): Part[] {
  const small: Material = { colour: linear(colour), rough: 0.1, mirror: 0.05 };
  const parts: Part[] = [
    carBody(colour, stripe, STEP),
    { mesh: box(3, 0.1, 1.3, 0.04, 2), material: DARK, at: move(0, 0.26, 0) },
    { mesh: box(1, 0.5, 1, 0.04, 2), material: DARK, at: move(FRONT.x, 0.45, 0) },
    { mesh: box(1, 0.5, 1, 0.04, 2), material: DARK, at: move(REAR.x, 0.45, 0) },
    ...sideParts(1, small, wing),
    ...sideParts(-1, small, wing),
  ];
  if (wing)
    parts.push({
      mesh: box(0.32, 0.05, 1.74, 0.02, 3),
      material: small,
      at: chain(move(-1.66, 1.13, 0), turnZ(-0.14)),
    });
  return parts;
}

const models = new Map<string, Model>();
/** A sports car that drives to the right; `turn` shows it from elsewhere. Frames of one car share its model. */
export function sportsCar(w: number, h: number, options: ViewOptions & CarLook = {}): Canvas {
  const { colour, stripe, wing } = options;
  const key = JSON.stringify([colour, stripe, wing]);
  let model = models.get(key);
  if (!model) models.set(key, (model = buildModel([...sportsCarParts({ colour, stripe, wing }), shadowGround(3.6)])));
  return view(model, w, h, { above: 0.13, light: COAT, ...options });
}

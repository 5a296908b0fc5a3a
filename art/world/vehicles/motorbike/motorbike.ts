import type { Canvas } from '../../../base/canvas.ts';
import { linear } from '../../../base/colour.ts';
import { COAT } from '../../light.ts';
import { block, common, limb, melt } from '../../mesh/distance.ts';
import { meshOf } from '../../mesh/skin.ts';
import { lathe, tube } from '../../mesh/solids.ts';
import { chain, move, turnX } from '../../renderer/matrix.ts';
import { buildModel, type Model, type Part, placed } from '../../renderer/model.ts';
import { shadowGround, type ViewOptions, view } from '../../renderer/view.ts';
import type { Material } from '../../surface.ts';
import { ALLOY, CHROME } from '../finish.ts';
import { wheel } from '../wheel.ts';
import { type BackLook, bikeBack, bikeTyre } from './back.ts';
import { bikeBody } from './body.ts';
import { type RiderLook, riderParts } from './rider.ts';

const FRONT = 0.8;
const REAR = -0.72;
const WHEEL = 0.36;
const STEP = 0.021;

export interface BikeLook extends RiderLook, Partial<BackLook> {
  colour?: string;
  trim?: string;
  rider?: boolean;
  /** Radians by which the motorbike leans to the right. */
  lean?: number;
}

/** Fork, handlebar and brake disc on one side. */
function forkParts(side: number): Part[] {
  const z = side * 0.125;
  const gold: Material = { colour: linear('#e0a21a'), metal: 0.6, mirror: 0.6, rough: 0.25 };
  return [
    {
      mesh: tube(
        [
          [FRONT, WHEEL, z],
          [0.56, 1, z],
        ],
        0.028,
        10,
      ),
      material: CHROME,
    },
    {
      mesh: tube(
        [
          [FRONT - 0.07, WHEEL + 0.2, z],
          [0.56, 1, z],
        ],
        0.04,
        10,
      ),
      material: gold,
    },
    {
      mesh: lathe(
        [
          [0.1, -0.012],
          [0.165, -0.012, 0.005],
          [0.165, 0.012, 0.005],
          [0.1, 0.012],
        ],
        28,
        2,
      ),
      material: { ...CHROME, twoSided: true },
      at: chain(move(FRONT, WHEEL, side * 0.1), turnX(Math.PI / 2)),
    },
  ];
}

function mudguard(x: number, y: number, z: number): number {
  const dx = x - FRONT;
  const dy = y - WHEEL;
  const r = Math.hypot(dx, dy);
  const shell = common(Math.abs(r - WHEEL - 0.045) - 0.016, Math.abs(z) - 0.1, 0.03);
  return Math.max(shell, (Math.abs(Math.atan2(dy, dx) - 1.75) - 1.05) * r * 0.9);
}
const engine = (x: number, y: number, z: number) =>
  melt(
    limb(x, y, Math.abs(z), [REAR, WHEEL, 0.14], [-0.12, 0.44, 0.13], 0.036, 0.07),
    block(x - 0.02, y - 0.46, z, 0.24, 0.22, 0.14, 0.06),
    0.05,
  );
const pipe = (x: number, y: number, z: number) =>
  limb(x, y, Math.abs(z), [-0.12, 0.3, 0.14], [-0.64, 0.57, 0.2], 0.035);

export function motorbikeParts(look: BikeLook = {}): Part[] {
  const { colour = '#ffdc2e', trim = '#1b2350', rider = true, lean = 0 } = look;
  const { number = 7, exhaust = 'right', lamps = 'bar', cases } = look;
  const rim: Material = { ...ALLOY, colour: linear('#f0b21c'), metal: 0.4 };
  const wheels = [
    [FRONT, 0.15],
    [REAR, 0.2],
  ] as const;
  const parts: Part[] = [
    bikeBody(colour, trim, number, STEP),
    ...wheels.flatMap(([x, width]) => [
      ...placed(wheel(WHEEL - 0.004, width * 0.8, { brake: false, bothSides: true, rim }), move(x, WHEEL, 0)),
      ...placed([bikeTyre(WHEEL, width)], move(x, WHEEL, 0)),
    ]),
    ...bikeBack({ number, exhaust, lamps, cases }),
    ...forkParts(1),
    ...forkParts(-1),
    {
      mesh: meshOf(mudguard, [0.2, 0.2, -0.16], [1.3, 0.9, 0.16], 0.022),
      material: { colour: linear(colour), rough: 0.12, mirror: 0.05, selfLight: 0.22 },
    },
    {
      mesh: meshOf(engine, [-0.95, 0.15, -0.28], [0.4, 0.8, 0.28], 0.028),
      material: { colour: linear('#525a6c'), metal: 0.5, mirror: 0.4, rough: 0.35 },
    },
  ];
  if (exhaust !== 'high')
    parts.push({
      mesh: meshOf(pipe, [-0.75, 0.15, exhaust === 'twin' ? -0.4 : 0], [0, 0.7, 0.4], 0.022),
      material: CHROME,
    });
  if (rider) parts.push(...riderParts(look, colour, number, STEP));
  return lean ? placed(parts, turnX(lean)) : parts;
}

const models = new Map<string, Model>();
/**
 * A racing motorbike that rides to the right. `turn` shows it from other sides. Frames with the same look share one
 * model.
 */
export function motorbike(w: number, h: number, options: ViewOptions & BikeLook = {}): Canvas {
  const { colour, trim, number, rider, lean, exhaust, lamps, cases, suit, accent, helmet } = options;
  const look = { colour, trim, number, rider, lean, exhaust, lamps, cases, suit, accent, helmet };
  const key = JSON.stringify(look);
  let model = models.get(key);
  if (!model) models.set(key, (model = buildModel([...motorbikeParts(look), shadowGround(2.4)])));
  return view(model, w, h, { above: 0.12, light: COAT, ...options });
}

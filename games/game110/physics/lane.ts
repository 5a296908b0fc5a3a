import { BALL_RADIUS, BALL_START, HALL, LANE, PIN, PIN_SPOTS } from '../scene/measures.ts';
import { PhysicsEngine, type Stuff } from './engine.ts';
import type { DisplayObject, Rigid } from './rigid.ts';

const GRAVITY = -440;
/** Materials of the lane, the pins and the ball. A density is kilograms divided by the shape's cubic centimetres. */
const BOARDS: Stuff = { friction: 0.67, restitution: 0 };
const GLAZE: Stuff = { density: 1.5 / 1478, friction: 0.45, restitution: 0.39 };
const RESIN: Stuff = { density: 6.5 / 5277, friction: 0.15, restitution: 0.39 };

/** The shape of a pin: balls with these radii at these heights, on a small square foot. */
const BELLY: [radius: number, height: number][] = [
  [6.05, 11.4],
  [4, 19],
  [2.6, 26],
  [3.2, 34.8],
];
const FOOT = { half: 1.5, height: 8 };

/** Thickness of floors and walls in centimetres: enough that nothing can fall through them. */
const THICK = 200;
const CEILING = HALL.maskBottom;
const GUTTER_PULL = 6;
const PIT = { depth: 14, damping: 0.9 };

function block(left: number, right: number, bottom: number, top: number, from: number, to: number): void {
  PhysicsEngine.addCube(null, right - left, top - bottom, to - from, {
    ...BOARDS,
    position: { x: (left + right) / 2, y: (bottom + top) / 2, z: (from + to) / 2 },
  });
}

/** Builds the boards, the gutters, the pit, and the walls that keep flying pins inside. */
export function buildLane(): void {
  PhysicsEngine.gravity(GRAVITY);
  const { half, gutter, gutterDepth, end, pitEnd, approach } = LANE;
  const side = half + gutter;
  block(-side, side, -THICK, 0, approach, 0);
  block(-half, half, -THICK, 0, 0, end);
  for (const [left, right] of [
    [-side, -half],
    [half, side],
  ] as const)
    block(left, right, -THICK, -gutterDepth, 0, end);
  block(-side, side, -THICK, -PIT.depth, end, pitEnd);
  block(-side - THICK, -side, -THICK, CEILING + THICK, approach, pitEnd + THICK);
  block(side, side + THICK, -THICK, CEILING + THICK, approach, pitEnd + THICK);
  block(-side, side, -THICK, CEILING + THICK, pitEnd, pitEnd + THICK);
  block(-side, side, CEILING, CEILING + THICK, end - 300, pitEnd);
}

/** Makes the ball. It doesn't move until it is thrown. */
export const putBall = (mesh: DisplayObject): Rigid =>
  PhysicsEngine.addSphere(mesh, BALL_RADIUS, { ...RESIN, position: BALL_START });

/** Makes ten sleeping pins on their spots. The head pin is the first. */
export function rackPins(meshes: readonly DisplayObject[]): Rigid[] {
  return PIN_SPOTS.map(([x, z], i) => {
    const mesh = meshes[i]!;
    const bodyIndex = PhysicsEngine.get_rigids().length;
    const pin = PhysicsEngine.addCube(mesh, FOOT.half * 2, FOOT.height, FOOT.half * 2, {
      ...GLAZE,
      position: { x, y: PIN.middle, z },
      isStatic: false,
    });
    // The engine puts the first shape in the middle of its body. A pin's first shape belongs at its foot.
    pin.body.shapeOffsets[0]!.y = FOOT.height / 2 - PIN.middle;
    for (const [radius, height] of BELLY)
      PhysicsEngine.addSphere(mesh, radius, { ...GLAZE, position: { x: 0, y: height - PIN.middle, z: 0 }, bodyIndex });
    pin.body.angularDamping = 0.6;
    pin.rest();
    return pin;
  });
}

/**
 * Adds effects that the shapes alone don't have: the gutters hold the ball, the ball stays low among the pins, and it
 * doesn't bounce back from the soft curtain behind them.
 */
export function guide(ball: Rigid, pins: readonly Rigid[]): void {
  const { position, velocity, angularVelocity } = ball.body;
  const { half, gutter, end } = LANE;
  const lowest = BALL_RADIUS - 2;
  if (position.z > PIN.head - 40) velocity.y = Math.min(velocity.y, 0);
  if (position.z > end) {
    velocity.z = Math.max(velocity.z, 0);
    angularVelocity.scale(0.97, angularVelocity);
  } else if (position.y < lowest && Math.abs(position.x) > half)
    velocity.x = (Math.sign(position.x) * (half + gutter / 2) - position.x) * GUTTER_PULL;
  for (const { body } of pins)
    body.linearDamping = body.position.z > end && body.position.y < PIN.middle ? PIT.damping : 0.01;
}

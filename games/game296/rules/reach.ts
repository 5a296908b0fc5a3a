import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import reach from '../assets/tables/reach.json';
import { type Frames, KEEPER } from './frames.ts';
import type { Settings } from './settings.ts';

/** On the canvas: where the gloves are, and from where to where the body is above the ground. */
type Reach = readonly [x: number, y: number, left: number, right: number];

const moves = Object.values(KEEPER).map(({ name, drawn }: Frames) => ({
  frames: (reach as unknown as Record<string, readonly Reach[]>)[name]!,
  drawn,
}));

/** How far a dive can be led away from its usual way, in pixels: sideways, up and down. */
const LED = { x: 130, up: 60, down: 95 };
/** A keeper who stays on the feet takes a step to the side. */
const STEP = 70;

/** From these pictures on a keeper in the middle kneels or stands with both gloves up to the ball. */
const GLOVES_MEET = { down: 6, up: 18 };
/** A ball in the middle that comes higher than this, on the canvas, is jumped for. */
const JUMPS = 110;

/** One picture of a movement. */
export interface Pose {
  movement: number;
  frame: number;
}

/** How a keeper who stays on the ground holds a ball that comes at this height. */
export function holdAt({ CENTER_DOWN, CENTER_UP }: Settings, y: number): Pose | undefined {
  if (y < JUMPS) return undefined;
  const poses = (movement: number, from: number) =>
    moves[movement]!.frames.map((_, frame) => ({ movement, frame })).slice(from);
  // A hop brings the gloves up to a ball; nothing brings them down.
  const far = ({ movement, frame }: Pose) => {
    const hop = reachAt(movement, frame)[1] - y;
    return hop < 0 ? -2 * hop : hop;
  };
  return [...poses(CENTER_DOWN, GLOVES_MEET.down), ...poses(CENTER_UP, GLOVES_MEET.up)].reduce((best, pose) =>
    far(pose) < far(best) ? pose : best,
  );
}

export function reachAt(movement: number, frame: number): Reach {
  const { frames, drawn } = moves[movement]!;
  return frames[Math.min(frame, drawn - 1)]!;
}

/** By how much a picture is led away so that the gloves are at the ball. */
export function leadTo(settings: Settings, { movement, frame }: Pose, ball: Spot): Spot {
  const [x, y] = reachAt(movement, frame);
  const stands = movement === settings.CENTER_DOWN || movement === settings.CENTER_UP;
  const [aside, down] = stands ? [STEP, 0] : [LED.x, LED.down];
  return {
    x: Math.max(-aside, Math.min(aside, ball.x - x)),
    y: Math.max(-LED.up, Math.min(down, ball.y - y)),
  };
}

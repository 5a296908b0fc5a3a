import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import reach from '../assets/tables/reach.json';
import { type Frames, KEEPER } from './frames.ts';
import type { Settings } from './settings.ts';

/** Canvas coordinates: the point between the gloves, and the left and right end of the body. */
type Reach = readonly [x: number, y: number, left: number, right: number];

const moves = Object.values(KEEPER).map(({ name, drawn }: Frames) => ({
  frames: (reach as unknown as Record<string, readonly Reach[]>)[name]!,
  drawn,
}));

/** A dive is moved by at most this many pixels to reach the ball: sideways, up and down. */
const LED = { x: 130, up: 60, down: 95 };
/** A keeper who doesn't dive is moved sideways by at most this many pixels. */
const STEP = 70;

/** Frames from which a keeper in the middle holds both gloves together: kneeling (`down`) or standing (`up`). */
const GLOVES_MEET = { down: 6, up: 18 };
/** Canvas y. The keeper jumps for a ball in the middle that comes higher than this. */
const JUMPS = 110;

/** One picture of a movement. */
export interface Pose {
  movement: number;
  frame: number;
}

/** The pose in which a keeper in the middle holds a ball at this height. Undefined if the keeper must jump. */
export function holdAt({ CENTER_DOWN, CENTER_UP }: Settings, y: number): Pose | undefined {
  if (y < JUMPS) return undefined;
  const poses = (movement: number, from: number) =>
    moves[movement]!.frames.map((_, frame) => ({ movement, frame })).slice(from);
  // Gloves above the ball count as twice as far away, because the keeper can hop up but can't be moved down.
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

/** Pixels by which to move a pose so that the gloves are at the ball. */
export function leadTo(settings: Settings, { movement, frame }: Pose, ball: Spot): Spot {
  const [x, y] = reachAt(movement, frame);
  const stands = movement === settings.CENTER_DOWN || movement === settings.CENTER_UP;
  const [aside, down] = stands ? [STEP, 0] : [LED.x, LED.down];
  return {
    x: Math.max(-aside, Math.min(aside, ball.x - x)),
    y: Math.max(-LED.up, Math.min(down, ball.y - y)),
  };
}

import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { MOUTH } from '../pitch.ts';

/** What stops the gauge, in turn. */
export const STOPS = ['side', 'height', 'power'] as const;

/** Seconds for one swing of the needle there and back at each stop; each match a share of them shorter. */
const SWINGS = [1.6, 1.5, 1.3] as const;
const FASTER = 0.04;
/** The needle's ends lie this far outside the posts and above the bar. */
const WIDE_BY = 24;
const OVER_BY = 10;
/** Power: so much to either side of the middle is clean. Harder, and the ball climbs. */
const CLEAN = 0.3;
const CLIMB = 35;
/** Seconds of a clean shot's flight, and what the softest ones take longer. */
const FLIGHT = 0.55;
const SOFTER = 0.35;
/** A ball this close to the frame, outside, hits it. */
const FRAME = 9;
/** Next to the posts a clean shot is out of reach: so wide above and below, less with each match. */
const CORNER = { high: 80, low: 44, less: 3 };
const BALL = 9;

const MIDDLE = (MOUTH.left + MOUTH.right) / 2;
const HALF = (MOUTH.right - MOUTH.left) / 2;
const GROUND = MOUTH.ground - BALL;

export const swingOf = (stop: number, match: number) => (SWINGS[stop] ?? SWINGS[2]) * Math.max(0.5, 1 - FASTER * match);

/** Where a shot goes whose needle was stopped at these places, −1 to 1, and how long it flies. */
interface Aim extends Point {
  flight: number;
  isClean: boolean;
}

export function aimOf(side: number, height: number, power: number): Aim {
  const soft = Math.max(0, -power - CLEAN);
  const hard = Math.max(0, power - CLEAN);
  return {
    x: MIDDLE + side * (HALF + WIDE_BY),
    y: GROUND - ((height + 1) / 2) * (GROUND - MOUTH.top + OVER_BY) - hard * CLIMB,
    flight: FLIGHT + SOFTER * soft,
    isClean: soft === 0,
  };
}

type Miss = 'wide' | 'over' | 'frame';

/** Past the frame, against it, or undefined when the ball comes on goal. */
export function missOf({ x, y }: Point): Miss | undefined {
  const aside = Math.abs(x - MIDDLE) - HALF;
  const above = MOUTH.top - y;
  if (aside <= 0 && above <= 0) return undefined;
  if (Math.max(aside, above) <= FRAME) return 'frame';
  return above > 0 ? 'over' : 'wide';
}

/** How far inside the posts the keeper's reach ends for a shot. */
export const outOfReach = (isHigh: boolean, isClean: boolean, match: number) =>
  isClean ? (isHigh ? CORNER.high : CORNER.low) - CORNER.less * Math.max(0, Math.min(6, match)) : 0;
